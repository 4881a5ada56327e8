/**
 * Dialog where players spend wish cards (心愿卡) on prize draws at the wish tree. These draws have their own prize pool.
 */
import { WishType } from '../../../../core/defs/WishType';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { WishTreeCardDialogUI } from '../../../../gen/ui/ui/wishtree/sub/WishTreeCardDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { PoolInfoRefMgr } from '../../../../model/lottery/PoolInfoRefMgr';
import { WishTreeProxy } from '../../../../model/wishTree/WishTreeProxy';
import { WishTreeCostType } from '../../../../runtime/net/protocol/enums';

/**
 * Offers one draw from the card pool and sends it if the player owns enough cards. The price is
 * read once, on opening, and kept in `cost` for both the labels and the confirm button. The owned
 * amount is read afresh each time, so confirming checks the current amount and not the number on
 * the label. Without a price, the labels stay as they are and confirming does nothing.
 */
export class WishTreeCardDialog extends BaseMediator<WishTreeCardDialogUI> {
  static override readonly NAME = 'WishTreeCardDialog';
  override readonly layout = WishTreeCardDialogUI;

  private cost: ItemVO | undefined;

  override onInitUI() {
    const { view } = this;
    view.btnCancel.on(NodeEvent.Tap, this, this.onBtnClose);
    view.btnConfirm.on(NodeEvent.Tap, this, this.wish);
    // Only the first item of the price is used.
    [this.cost] = ItemUtils.design2itemList(PoolInfoRefMgr.it.getPoolInfoRefById(WishType.CARD)?.oncePrice);
    const { cost } = this;
    if (!cost) return;
    view.imgIcon.skin = cost.getItemIcon();
    view.lblCost.text = `${this.owned}/${cost.count}`;
    view.lblCost.color = this.owned < cost.count ? '#b23a22' : '#5a3a22';
    view.lblTip.text = StringUtil.format(Lang.p845, cost.itemName) + Lang.m96;
  }

  private get owned() {
    return this.cost ? ItemUtils.getResItemNum(this.cost.itemRefId) : 0;
  }

  private wish() {
    const { cost } = this;
    if (!cost) return;
    // With a price of 10, owning 9 shows a tip and leaves the dialog open, while owning exactly 10
    // is enough.
    if (this.owned < cost.count) return UIHelper.showTips(cost.itemName + Lang.p16);
    WishTreeProxy.re.sendWishTreeReq(WishType.CARD, WishTreeCostType.OnceSummon, true);
    this.destroy();
  }
}

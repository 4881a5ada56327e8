/**
 * Dialog where players buy stamina or another item that refills by itself. The price rises with each purchase of the
 * day.
 */
import { VipModuleChallengeCountRefMgr } from '../../../core/config/VipModuleChallengeCountRefMgr';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { CommonVipBuyCountDialogUI } from '../../../gen/ui/ui/vip/CommonVipBuyCountDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { buysLeftNews, buysLeftOf } from '../common/item/itemLimits';

declare global {
  interface ScreenArgs {
    CommonVipBuyCountDialog: number | [itemRefId: number];
  }
}

export class CommonVipBuyCountDialog extends BaseMediator<CommonVipBuyCountDialogUI> {
  static override readonly NAME = 'CommonVipBuyCountDialog';
  override readonly layout = CommonVipBuyCountDialogUI;

  private get itemRefId() {
    return [this.getArgs<'CommonVipBuyCountDialog'>()].flat()[0];
  }

  private get left() {
    return buysLeftOf(this.itemRefId);
  }

  override onInitUI() {
    this.view.btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    this.view.btnConfirm.on(NodeEvent.Tap, this, this.onConfirm);
    this.draw();
  }

  /** Updates the price after a purchase. The dialog stays open, so that the player can buy again. */
  protected override readonly reactions: Reactions = drawsAt(buysLeftNews, () => this.draw());

  private draw() {
    const { lbAsk, imgCost, lbOffer, lbLeft, btnConfirm } = this.view;
    const { vipLevel } = GlobalData.player;
    const { count, cost } = this.left;
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, this.itemRefId);
    const [gain] = ItemUtils.design2itemList(row?.reward);
    const [price] = cost;
    lbAsk.text = Lang.p117;
    imgCost.skin = price?.getItemIcon() ?? '';
    lbOffer.text = `${price?.count ?? ''}${Lang.p118}${gain?.count ?? ''}${Lang.p119}${gain?.itemName ?? ''}`;
    lbLeft.text = `(${StringUtil.format(Lang.y164, Math.max(0, count))})`;
    btnConfirm.gray = count <= 0;
  }

  private onConfirm(event: PointerEvent) {
    const { count, cost } = this.left;
    if (!ItemUtils.checkAndShowConsumeEnough(cost, 1, 1, event)) return;
    if (count <= 0) return UIHelper.showTips(Lang.p121);
    // If the request fails, the player sees a tip and can tap the button again.
    VipProxy.re.send2402(this.itemRefId);
  }
}

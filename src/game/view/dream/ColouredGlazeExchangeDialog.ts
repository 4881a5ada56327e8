/** Dialog where the player buys a single garment of a suit, in the dream pavilion (织梦阁) or the cloud pavilion (云想阁). */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import type { eShopId } from '../../../core/defs/eShopId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { ColouredGlazeExchangeDialogUI } from '../../../gen/ui/ui/dream/ColouredGlazeExchangeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { DressShopItemInfo } from '../../../model/dress/DressShopItemInfo';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemVO } from '../../../model/item/ItemVO';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Shows one garment with its price and sends the purchase request. The shop and the garment come
 * from the arguments with which the dialog was opened, so the dialog keeps no state of its own.
 * The purchase is finished by the server's answer: `onBuy` only sends the request, and the
 * reaction to `ShopPurchaseItem` closes the dialog. Changes to the player's items only redraw the
 * price.
 */
declare global {
  interface ScreenArgs {
    ColouredGlazeExchangeDialog: readonly [shopId: eShopId, piece: DressShopItemInfo];
  }
}

const [ENOUGH, TOO_LITTLE] = ['#5a3a22', '#b23a22'];

export class ColouredGlazeExchangeDialog extends BaseMediator<ColouredGlazeExchangeDialogUI> {
  static override readonly NAME = 'ColouredGlazeExchangeDialog';
  override readonly layout = ColouredGlazeExchangeDialogUI;

  private get piece() {
    return this.getArgs<'ColouredGlazeExchangeDialog'>()[1];
  }

  override onInitUI() {
    const { uiItem, lbName, viewStar, lbSuit, btnBuy } = this.view;
    const { clothesRef: garment, refId, name } = this.piece;
    uiItem.setData(new ItemVO(refId, 1));
    lbName.text = name;
    DressUtil.setStar(viewStar, garment);
    // A garment without a suit has no `suitRefId`, and a suit may be missing from the table. Both
    // cases leave the label empty.
    const suit = garment.suitRefId ? ClothingSuitRefMgr.it.getClothingSuitRefById(garment.suitRefId) : null;
    lbSuit.text = suit ? `${Lang.p318}:${suit.name}` : '';
    btnBuy.on(NodeEvent.Tap, this, this.onBuy);
    this.showPrice();
  }

  private showPrice() {
    const { imgCost, lbCost, lbHas } = this.view;
    const { icon, price, cost } = this.piece;
    imgCost.skin = icon;
    lbCost.text = MathUtil.brief(price);
    // A piece without a `cost` has nothing to compare with the player's items, so its price is
    // shown as affordable.
    lbCost.color = !cost || cost.isEnough ? ENOUGH : TOO_LITTLE;
    lbHas.text = cost ? `${Lang.p294}:${cost.getBriefBagCount()}` : '';
  }

  private onBuy() {
    const [shopId, { shopItemId, shopItemRef }] = this.getArgs<'ColouredGlazeExchangeDialog'>();
    // Checked before the request, so that the player reads what is needed to unlock the piece. If
    // the row has no text of its own, a general one is shown.
    if (!ShopProxy.re.isItemUnlock(shopItemRef)) {
      UIHelper.showTips(shopItemRef.taskDesc || Lang.p661);
      return;
    }
    ShopProxy.re.requestShopPurchaseItem(shopId, shopItemId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // The player may gain or spend the currency while the dialog is open, which changes both the
    // colour of the price and the amount owned.
    [CmdCode.ItemBc]: () => this.showPrice(),
    [CmdCode.ShopPurchaseItem]: ({ item }) => {
      // Closes only for the piece shown here. An answer without an item, or for another piece,
      // leaves the dialog open.
      if (item?.shopItemRefId === this.piece.shopItemId) this.destroy();
    },
  };
}

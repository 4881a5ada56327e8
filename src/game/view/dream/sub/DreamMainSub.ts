/** Details of the selected garment in the dream pavilion (织梦阁): its styles, its price and a button to buy it. */
import { eShopId } from '../../../../core/defs/eShopId';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { DreamMainSubUI } from '../../../../gen/ui/ui/dream/sub/DreamMainSubUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { DressShopItemInfo } from '../../../../model/dress/DressShopItemInfo';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { showGarment } from '../../dress/sub/showGarment';
import { ColouredGlazeExchangeDialog } from '../ColouredGlazeExchangeDialog';

export class DreamMainSub extends DreamMainSubUI {
  override $varName = 'DreamMainSub';
  /**
   * `onBuy` reads this field at the time of the tap, so a subclass only has to override it to sell
   * the same kind of piece through another shop.
   */
  protected readonly shopId: eShopId = eShopId.ColouredGlaze;
  private piece: DressShopItemInfo | null = null;

  constructor() {
    super();
    // Stays hidden until `setData` supplies a piece, because until then there is nothing to show
    // or buy.
    this.visible = false;
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  /**
   * Also called again for the piece already on display when the player's items change, which
   * brings the owned count and the price colour up to date.
   */
  setData(piece: DressShopItemInfo) {
    const { clothesRef: garment, icon, price, cost, refId } = piece;
    this.piece = piece;
    this.visible = true;
    showGarment(this, garment);
    this.txtHas.text = `${Lang.p294}:${ItemProxy.re.getCount(refId)}`;
    this.imgCost.skin = icon;
    this.lbCost.text = MathUtil.brief(price);
    // Red marks a price the player can't pay. It is only a hint: `onBuy` doesn't check the cost
    // and opens the dialog anyway.
    this.lbCost.color = !cost || cost.isEnough ? '#5a3a22' : '#b23a22';
  }

  private onBuy({ target }: PointerEvent) {
    const { piece, shopId } = this;
    if (!piece) return;
    if (ItemProxy.re.getCount(piece.refId) > 0) {
      UIHelper.showTips(Lang.y53);
      return;
    }
    ViewMgr.it.pushFrom(target, ColouredGlazeExchangeDialog.NAME, [shopId, piece]);
  }
}

/** Dialog that sells a pack for real money, with stars and other items for the observatory (观星). */
import { EObservatoryShopType } from '../../../core/defs/EObservatoryShopType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { ObservatoryGiftUI } from '../../../gen/ui/ui/observatory/ObservatoryGiftUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

/**
 * Offers the first pack of the type `Gift` in the observatory's shop and starts the payment for
 * it. The state leads to the shop's row, and the row to the product and the number left; all are
 * looked up at each use, so `draw` can simply run again. A tap only requests an order, and the
 * count changes once the server has reported the purchase.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatoryGift: string;
  }
}

const A_ROW = 4;

export class ObservatoryGift extends BaseMediator<ObservatoryGiftUI> {
  static override readonly NAME = 'ObservatoryGift';
  override readonly layout = ObservatoryGiftUI;

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getArgs<'ObservatoryGift'>());
  }

  /**
   * Only the first row counts if the shop has more of this type. It is undefined without a state
   * or a pack, and `onInitUI` then hides the offer.
   */
  private get row() {
    return this.state?.refMgr.getShopRefsByType(EObservatoryShopType.Gift)[0];
  }

  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.row?.productId ?? 0);
  }

  private get left() {
    const { row, state } = this;
    // A pack without a purchase record counts as not bought yet. With a limit of 3 and 1 bought, 2
    // are left; without a row the result is 0.
    return row ? Math.max(row.count - (state?.getShopInfo(row.refId)?.count ?? 0), 0) : 0;
  }

  override onInitUI() {
    const { view, row } = this;
    const theme = this.state?.refMgr.getConfigRef()?.type;
    if (theme) for (const image of [view.btnClose, view.imgTitle]) ObservatoryUtils.setViewSkin(theme, image);
    view.btnBuy.visible = view.lbVip.visible = view.boxLeft.visible = !!row;
    if (!row) return;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    const items = ItemUtils.design2itemList(row.reward);
    listGoods(view.list, items);
    GameUtil.setListItemMiddle(view.list, items.length, A_ROW);
    this.draw();
  }

  private draw() {
    const { view, product, left } = this;
    if (!this.row) return;
    // The product may be unknown when the dialog opens. The price stays hidden until `ProductInfo`
    // causes another `draw`.
    view.btnBuy.visible = view.lbVip.visible = !!product;
    if (product) {
      view.btnBuy.label = `${Lang.local_money_signal}${product.payConfig.price}`;
      view.lbVip.text = StringUtil.format(Lang.m76, product.payConfig.vipExp ?? 0);
    }
    // Turned gray but not disabled, so a tap still reaches `buy`, which answers with a tip.
    view.btnBuy.gray = !left;
    view.lbCount.text = String(left);
  }

  private buy() {
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    if (!this.left) return UIHelper.showTips(Lang.p960);
    const { product } = this;
    // The label with the price is hidden in this case too, as there is nothing that could be
    // ordered.
    if (!product) return;
    RechargeProxy.re.requestGetGameOrderId(product);
  }

  protected override readonly reactions = drawsAt([CmdCode.ObservatoryShopChargeBc, CmdCode.ProductInfo], () =>
    this.draw(),
  );
}

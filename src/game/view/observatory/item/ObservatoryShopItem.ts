/** List entry for an offer in the observatory's shop, such as more stars. It is free, or costs items or real money. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ObservatoryShopItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatoryShopItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import type { ObservatoryShopRef } from '../../../../model/observatory/observatoryTables';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { showStack } from '../../common/component/showStack';

/**
 * Shows one offer and handles its purchase. `dataSource` only stores the row, and `update` draws
 * it, so the row has to be assigned first. `showPrice` and `buy` go through the same cases in the
 * same order: a product for real money, a cost in items, or free. The number left is derived from
 * the activity's state on each draw and each tap.
 */
const DAILY = 1;

export class ObservatoryShopItem extends ObservatoryShopItemUI {
  override $varName = 'ObservatoryShopItem';
  private row: ObservatoryShopRef | undefined;
  private activityId = '';

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.buy);
  }

  override get dataSource(): ObservatoryShopRef | undefined {
    return this.row;
  }

  override set dataSource(row: ObservatoryShopRef | undefined) {
    this.row = row;
  }

  /**
   * Null if the row has no product for real money, in which case the recharge data isn't asked.
   */
  private get product() {
    return this.row && this.row.productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(this.row.productId) : null;
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.activityId);
  }

  /**
   * The row's limit minus the purchases so far, but at least 0. With a limit of 5, 2 purchases
   * leave 3. An offer without a purchase record has its full limit left.
   */
  private get rest() {
    const { row, state } = this;
    return row ? Math.max(row.count - (state?.getShopInfo(row.refId)?.count ?? 0), 0) : 0;
  }

  update(activityId: string) {
    this.activityId = activityId;
    const { row, btnBuy, marker, boxCost, lbPrice } = this;
    // `showPrice` turns on just the parts for its own case, so the parts of a former row have to
    // be cleared first.
    marker.setImgZh(false);
    boxCost.visible = lbPrice.visible = false;
    btnBuy.label = '';
    if (!row) return;
    this.cell.setData(ItemUtils.design2itemList(row.reward)[0] ?? null);
    this.lbName.text = row.name;
    this.lbLimit.text = row.resetType === DAILY ? `${Lang.p991}:` : Lang.m113;
    this.lbCount.text = String(this.rest);
    btnBuy.gray = !this.rest;
    this.showPrice(row);
  }

  private showPrice({ productId, cost }: ObservatoryShopRef) {
    const { btnBuy, marker, boxCost, lbPrice, product } = this;
    if (productId > 0) {
      // Without the product's data there is no price to show, and the button stays blank.
      if (!product) return;
      marker.setImgZh(true);
      lbPrice.visible = true;
      lbPrice.text = `${Lang.local_money_signal}${product.payConfig.price}`;
      return;
    }
    // The first item of the cost is the one displayed. An empty cost means that the offer is free.
    const [price] = ItemUtils.design2itemList(cost);
    if (!price) {
      btnBuy.label = Lang.p992;
      return;
    }
    boxCost.visible = true;
    showStack(this.imgCost, this.lbCost, price);
  }

  private buy(event: PointerEvent) {
    const { row, product, activityId, rest } = this;
    if (!row) return;
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    if (!rest) return UIHelper.showTips(Lang.p960);
    const { target } = event;
    // Keeps the row and activity of this tap, so a later confirmation buys the offer that was
    // tapped, even if the entry has been given another row since.
    const send = () => ObservatoryProxy.re.sendObservatoryShopBuy(activityId, row.refId, 1);
    // Offers for real money go through a recharge order and don't use `send`.
    if (row.productId > 0) {
      if (!product) return;
      RechargeProxy.re.requestGetGameOrderId(product);
      return;
    }
    // Nothing is spent, so no confirmation is needed.
    if (!row.cost) return send();
    // Checked before the dialog opens, so the player isn't asked to confirm a purchase that they
    // can't pay for.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost, event)) return;
    BeMgr.it.bindView('CommonBuyPackConfirmDialog', BeTransVO.create(target));
    UIHelper.showBuyPackConfirmView(`${Lang.p118}${row.name}`, row.cost, send);
  }
}

/** Dialog where the player chooses how many of an item to buy in the item shop. Shows the total price. */
import { MathUtil } from '../../../core/util/MathUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import type { CmdShopItemVO } from '../../../gen/proto/shop_pb';
import { ShopConfirmBuySingleViewUI } from '../../../gen/ui/ui/shop/ShopConfirmBuySingleViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { discounted } from '../../../model/shop/discounted';
import { ShopItemPriceRefMgr } from '../../../model/shop/ShopItemPriceRefMgr';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CountField } from '../common/component/CountField';
import { growWith } from '../common/component/growWith';

/**
 * Lets the player pick a count and shows what that count costs. The arguments are a shop record,
 * of which just the item id is required, and the shop's id. `onInitUI` works out the allowed range
 * and creates the counter; after that, a change of count or of the player's items leads to
 * `showPrice`, which recalculates the cost. Confirming sends the counter's current count with the
 * same price factor that the shown price uses.
 */
type Args = [record: Pick<CmdShopItemVO, 'shopItemRefId'> & Partial<CmdShopItemVO>, shopId: number];

declare global {
  interface ScreenArgs {
    ShopConfirmBuySingleView: Args;
  }
}

const ENOUGH = '#5a3a22';
const TOO_LITTLE = '#d8352a';
/** How many of an item can be bought at once, even if the shop has more. */
const MOST = 999;

export class ShopConfirmBuySingleView extends BaseMediator<ShopConfirmBuySingleViewUI> {
  static override readonly NAME = 'ShopConfirmBuySingleView';
  override readonly layout = ShopConfirmBuySingleViewUI;

  private counter!: CountField;

  private get record() {
    return this.getArgs<'ShopConfirmBuySingleView'>()[0];
  }

  /**
   * May be undefined for an unknown id, so the users of this getter fall back to an empty name or
   * a price of 0.
   */
  private get row() {
    return ShopItemRefMgr.it.getShopItemRefById(this.record.shopItemRefId);
  }

  private get factor() {
    return ShopProxy.re.getPriceFactor(this.getArgs<'ShopConfirmBuySingleView'>()[1], this.record);
  }

  override onInitUI() {
    const { uiItem, lblName, lblNum, btnConfirm, boxParts, boxNum } = this.view;
    const [, shopId] = this.getArgs<'ShopConfirmBuySingleView'>();
    const [goods] = ItemUtils.design2itemList(this.row?.item);
    const left = ShopProxy.re.getShopExchangeVO(shopId).getSurplusCount(this.record.shopItemRefId);
    // Never below 1, so the range that begins with 1 stays valid even with nothing left. With 5
    // left the result is 5, with 2000 it is 999, and with 0 it is 1.
    const most = Math.max(1, Math.min(left, MOST));
    uiItem.setData(goods);
    lblName.text = this.row?.name ?? '';
    lblNum.text = `拥有：${MathUtil.brief(goods?.getBagCount() ?? 0)}`;
    // There is nothing to choose if just one can be bought.
    boxNum.visible = most > 1;
    this.counter = new CountField(
      this.view,
      () => ({ least: 1, most }),
      (count) => this.showPrice(count),
    );
    this.counter.show(1);
    btnConfirm.on(NodeEvent.Tap, this, this.onConfirm);
    growWith(this.view, boxParts);
  }

  /** Updates the colour of the price, because the player may now be able to pay it. */
  protected override readonly reactions = onAny([CmdCode.ItemBc], () => this.showPrice(this.counter.count));

  private showPrice(count: number) {
    const { imgPrice, lblPrice } = this.view;
    const { row, record } = this;
    // The cost depends on earlier purchases as well as on the count. A record without
    // `purchaseTimes` counts as no purchases so far.
    const [price] = row ? ShopItemPriceRefMgr.it.calcBuyShopItemCost(row, record.purchaseTimes ?? 0, count) : [];
    const cost = discounted(price?.count ?? 0, this.factor);
    imgPrice.skin = price?.getItemIcon() ?? '';
    lblPrice.text = MathUtil.brief(cost);
    // Owning exactly the cost is enough. This compares the discounted cost, not the full price.
    lblPrice.color = cost <= (price?.getBagCount() ?? 0) ? ENOUGH : TOO_LITTLE;
  }

  private onConfirm() {
    const [{ shopItemRefId }, shopId] = this.getArgs<'ShopConfirmBuySingleView'>();
    // Closes just when the request reports success; otherwise the dialog stays open with the
    // chosen count.
    if (ShopProxy.re.requestShopPurchaseItem(shopId, shopItemRefId, this.counter.count, this.factor)) this.destroy();
  }
}

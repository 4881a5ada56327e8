/** Square cell for an item in the item shop, with its price and discount. */
import { eShopId } from '../../../../core/defs/eShopId';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdShopItemVO } from '../../../../gen/proto/shop_pb';
import { ShopSquareItemUI } from '../../../../gen/ui/ui/shop/item/ShopSquareItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { discounted } from '../../../../model/shop/discounted';
import { type ShopItemRef, ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { ShopRefMgr } from '../../../../model/shop/ShopRefMgr';
import { isSoldOut } from '../../../../model/shop/stock';
import { buy } from '../buying';
import { appear } from './appear';

/**
 * Joins a shop record with its config row to draw a square cell, and passes taps on the buy button
 * to `buy()`. `setData()` stores both halves first, because the getters for the price factor and
 * the sold-out state read them, and so does the tap handler later. Discounts are counted in
 * ten-thousandths, so this constant means the full price.
 */
const FULL_PRICE = 10_000;

export class ShopSquareItem extends ShopSquareItemUI {
  override $varName = 'ShopSquareItem';
  /** Name of the screen that contains this cell. */
  fromPage = '';
  private vo: CmdShopItemVO | null = null;
  private ref: ShopItemRef | null = null;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  get isSoldOut() {
    return !!this.ref && isSoldOut(this.ref, this.vo);
  }

  /**
   * Share of the price that remains to be paid: a discount of 8000 gives 0.8. Without a record or
   * a discount it is 1.
   */
  private get factor() {
    return (this.vo?.discount ?? FULL_PRICE) / FULL_PRICE;
  }

  setData(record: CmdShopItemVO, index = 0) {
    const row = ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId);
    this.vo = record;
    this.ref = row;
    // The cell keeps its old drawing here, but `ref` is already null, so a tap buys nothing.
    if (!row) return;
    const [goods] = ItemUtils.design2itemList(row.item, this.fromPage);
    const [price] = ItemUtils.design2itemList(row.price);
    // Both getters read `vo` and `ref`, so this must come after the assignments above.
    const { factor, isSoldOut } = this;
    this.item.setData(goods);
    this.txtName.text = row.name;
    this.imgIcon.skin = price?.getItemIcon() ?? '';
    this.txtPrice.text = price ? MathUtil.brief(discounted(price.count, factor)) : '免费';
    this.imgDiscount.visible = factor < 1;
    // Chinese discounts name the tenths still to pay: 0.85 becomes 85, then 8.5折.
    this.txtDiscount.text = `${Math.round(factor * 100) / 10}折`;
    this.imgSoldOut.visible = isSoldOut;
    this.btnBuy.visible = this.boxPrice.visible = !isSoldOut;
    this.imgRecommend.visible = row.sign === 3;
    this.imgOwn.visible = row.shopId === eShopId.TalentRandomShop && ShopProxy.re.hasTalentByFragment(goods.itemRefId);
    const showsOwned = ShopRefMgr.it.getShopRefById(row.shopId)?.showOwnedNum === 1;
    this.txtOwnedNum.text = showsOwned ? `${Lang.p294}:${MathUtil.brief(goods.getBagCount())}` : '';
    this.btnBuy.gray = !ShopProxy.re.isItemUnlock(row);
    // Comes last because `appear()` hides the cell. Cell 3 starts after 240 ms, and later refills
    // don't replay the animation.
    appear(this, this, 80 * index, { scaleX: 0 }, 500);
  }

  private onBuy(click: PointerEvent) {
    if (this.ref && this.vo) buy(this.ref, this.vo, click, this.factor);
  }
}

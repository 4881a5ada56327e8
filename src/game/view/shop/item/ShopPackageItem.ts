/** List entry for a pack in the item shop: several items for one price, or for free. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdShopItemVO } from '../../../../gen/proto/shop_pb';
import { ShopPackageItemUI } from '../../../../gen/ui/ui/shop/item/ShopPackageItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { type ShopItemRef, ShopItemRefMgr } from '../../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { isSoldOut } from '../../../../model/shop/stock';
import { listGoods } from '../../item/item/listGoods';
import { checkTipsUnlocked, purchase } from '../buying';
import { appear } from './appear';

const CELL = 128;
const ON_RED = '#fff3d6';
const ON_GOLD = '#5a2a12';
const BUY = 'ui/noCompress/scale9/scale9_com_btn_small_02.png';
const TAKE = 'ui/noCompress/scale9/scale9_com_btn_small_03.png';

/**
 * `setData` may run many times on one entry as the list reuses it, so it sets each control for
 * both cases, such as free or not, and sold out or not.
 */
export class ShopPackageItem extends ShopPackageItemUI {
  override $varName = 'ShopPackageItem';
  fromPage = '';
  private vo: CmdShopItemVO | null = null;
  private ref: ShopItemRef | null = null;

  constructor() {
    super();
    this.currency.setImgZh(false);
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  /**
   * A pack is free if its price is missing or its count is 0 or less. Reads `ref`, so `setData`
   * has to store the new row before it asks.
   */
  private get isFree() {
    const [price] = ItemUtils.design2itemList(this.ref?.price);
    return !price || price.count <= 0;
  }

  setData(record: CmdShopItemVO, index = 0) {
    const row = ShopItemRefMgr.it.getShopItemRefById(record.shopItemRefId);
    this.vo = record;
    this.ref = row;
    // `ref` is already empty here, so a tap on the button does nothing.
    if (!row) return;
    const { isFree } = this;
    const [price] = ItemUtils.design2itemList(row.price);
    const soldOut = isSoldOut(row, record);
    const goods = ItemUtils.design2itemList(row.item, this.fromPage);
    this.txtName.text = row.name + this.remark(row, record);
    listGoods(this.list, goods);
    // Up to 3 items fit completely: 2 items give 2 * 128 = 256. From 4 items on, the width stays
    // at 3.5 * 128 = 448, and the half cell at the edge hints that there is more.
    this.list.width = Math.min(goods.length, 3.5) * CELL;
    this.imgIcon.skin = price?.getItemIcon() ?? '';
    this.txtPrice.text = MathUtil.brief(price?.count ?? 0);
    this.boxCost.visible = !isFree && !soldOut;
    this.lbFree.visible = isFree && !soldOut;
    this.lbBuy.text = isFree ? Lang.BtnText.Receive : Lang.p298;
    this.btnBuy.skin = isFree ? TAKE : BUY;
    this.lbBuy.color = isFree ? ON_RED : ON_GOLD;
    this.btnBuy.visible = !soldOut;
    this.imgSoldOut.visible = soldOut;
    this.imgRed.visible = isFree && !soldOut && ShopProxy.re.isItemUnlock(row);
    const { y } = this.boxContent;
    // Starts one entry height above the normal position and fully transparent. The third argument
    // grows with the position in the list: 0, 30, 60 and so on.
    appear(this, this.boxContent, 30 * index, { y: y - this.height, alpha: 0 }, 200);
  }

  /** Returns the text that follows the pack's name: how many packs are left, or what unlocks the pack. */
  private remark(row: ShopItemRef, { purchaseTimes }: CmdShopItemVO) {
    if (!ShopProxy.re.isItemUnlock(row)) return row.taskDesc || `(${Lang.p661})`;
    // For a limit of 5 with 2 bought, the text is "(3/5)". Packs with an `amount` of 0, or without
    // a stock name, have no limit to show.
    const isCounted = row.amount > 0 && !!ShopProxy.re.getStockName(row);
    return isCounted ? `(${row.amount - purchaseTimes}/${row.amount})` : '';
  }

  private onBuy(click: PointerEvent) {
    const { ref, vo } = this;
    // The button stays visible on a locked pack, so the lock is checked again on each tap.
    if (!ref || !vo || !checkTipsUnlocked(ref)) return;
    if (!this.isFree && ShopProxy.re.buyDoubleCheck(vo))
      ViewMgr.it.pushFrom(click.target, 'ShopConfirmBuyPackageView', ref);
    else purchase(ref);
  }
}

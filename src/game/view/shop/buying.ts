/** Buys items on the item shop screen, and asks for confirmation where it is needed. */
import { Lang } from '../../../core/text/Lang';
import { meansToPay } from '../../../core/util/meansToPay';
import { StringUtil } from '../../../core/util/StringUtil';
import type { PointerEvent } from '../../../engine';
import type { CmdShopItemVO } from '../../../gen/proto/shop_pb';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { discounted } from '../../../model/shop/discounted';
import type { ShopItemRef } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/** Returns true if the player may buy the item. Otherwise shows what unlocks it. */
export function checkTipsUnlocked(row: ShopItemRef) {
  if (ShopProxy.re.isItemUnlock(row)) return true;
  UIHelper.showTips(row.taskDesc || Lang.p661);
  return false;
}

export function purchase({ id, shopId, price }: ShopItemRef, priceFactor = 1) {
  const [cost] = ItemUtils.design2itemList(price);
  // `meansToPay` detects double taps: if the first tap sells out an item, the second tap must not buy the item that
  // takes its place.
  if (cost?.count > 0 && !meansToPay(id)) return;
  return ShopProxy.re.requestShopPurchaseItem(shopId, id, 1, priceFactor);
}

/**
 * Buys the item immediately if it costs little. Otherwise opens a dialog where the player confirms the purchase.
 * `priceFactor` is below 1 for items with a discount.
 */
export function buy(row: ShopItemRef, record: CmdShopItemVO, click: PointerEvent, priceFactor = 1) {
  if (!checkTipsUnlocked(row)) return;
  const shops = ShopProxy.re;
  if (!shops.buyDoubleCheck(record)) return void purchase(row, priceFactor);
  if (!shops.checkConfirmView(row.shopId, record)) {
    ViewMgr.it.pushFrom(click.target, 'ShopConfirmBuySingleView', [record, row.shopId]);
    return;
  }
  const [price] = ItemUtils.design2itemList(row.price);
  const [goods] = ItemUtils.design2itemList(row.item);
  BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(click.target));
  UIHelper.showConfirmView(
    StringUtil.format(Lang.Lang.j13, discounted(price.count, priceFactor), price.itemName, goods.count, goods.itemName),
    () => purchase(row, priceFactor),
  );
}

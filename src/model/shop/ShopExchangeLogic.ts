/** Buys an item in an item shop. Before that, asks the player for confirmation if the item is expensive. */
import { Lang } from '../../core/text/Lang';
import { meansToPay } from '../../core/util/meansToPay';
import type { PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { ItemUtils } from '../item/ItemUtils';
import { discounted } from './discounted';
import type { ShopItemRef } from './ShopItemRefMgr';
import { ShopProxy } from './ShopProxy';

export class ShopExchangeLogic {
  static clickBtnExchange(row: ShopItemRef | null | undefined, click?: PointerEvent | null) {
    // Ignores double taps. When an item is sold out, another one may move to its place, and the second tap would buy
    // that one.
    if (!row || !meansToPay(row.id)) return;
    const { id, shopId, name, price, taskDesc } = row;
    const shops = ShopProxy.re;
    if (!shops.isItemUnlock(row)) {
      UIHelper.showTips(taskDesc || Lang.p661);
      shops.openShopViewById(shopId, undefined, undefined, click);
      return;
    }
    const record = shops.getShopExchangeVO(shopId).getCmdShopItemVO(id) ?? { shopItemRefId: id };
    const factor = shops.getPriceFactor(shopId, record);
    const bind = (screen: string) => click?.target && BeMgr.it.bindView(screen, BeTransVO.create(click.target));
    const buy = () => shops.requestShopPurchaseItem(shopId, id, 1, factor);
    const [cost] = ItemUtils.design2itemList(price);
    if (!shops.buyDoubleCheck(record)) return void buy();
    if (shops.checkConfirmView(shopId, record)) {
      bind('CommonAlertDialog');
      UIHelper.showBuyPackConfirmView(Lang.p298 + name, `1_${cost.itemRefId}_${discounted(cost.count, factor)}`, buy);
      return;
    }
    bind('ShopConfirmBuySingleView');
    ViewMgr.it.pushByName('ShopConfirmBuySingleView', [record, shopId]);
  }
}

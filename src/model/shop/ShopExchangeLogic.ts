/** Buys one of a shop's goods, after all that has to be asked first. */
import { Lang } from '../../core/text/Lang';
import { meansToPay } from '../../core/util/meansToPay';
import { clock, type PointerEvent } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ItemUtils } from '../item/ItemUtils';
import type { ShopItemRef } from './ShopItemRefMgr';
import { ShopProxy } from './ShopProxy';

const DOUBLE_TAP = 500;
/** In pixels of the page: a finger seldom hits the same point twice. */
const SAME_PLACE = 12;
let lastTap = { id: 0, time: 0, x: 0, y: 0 };

export class ShopExchangeLogic {
  static clickBtnExchange(row: ShopItemRef | null | undefined, click?: PointerEvent | null) {
    if (!row || (click && isDoubleTap(row.id, click))) return;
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
    const buy = () => {
      if (click?.target) BeMgr.it.bindCode(click.target, CmdCode.ShopPurchaseItem);
      shops.requestShopPurchaseItem(shopId, id, 1, factor);
    };
    const [cost] = ItemUtils.design2itemList(price);
    if (!shops.buyDoubleCheck(record)) {
      if (!cost?.count || meansToPay(cost.itemRefId)) buy();
      return;
    }
    if (shops.checkConfirmView(shopId, record)) {
      bind('CommonAlertDialog');
      UIHelper.showBuyPackConfirmView(Lang.p298 + name, `1_${cost.itemRefId}_${Math.ceil(cost.count * factor)}`, buy);
      return;
    }
    bind('ShopConfirmBuySingleView');
    ViewMgr.it.pushByName('ShopConfirmBuySingleView', [record, shopId]);
  }
}

/** What moves up into the place of sold out goods must not be bought by the second tap on them. */
function isDoubleTap(id: number, { global }: PointerEvent) {
  const tap = { id, time: clock.now(), x: global?.x ?? 0, y: global?.y ?? 0 };
  const isInPlace = Math.hypot(tap.x - lastTap.x, tap.y - lastTap.y) < SAME_PLACE;
  const isDouble = id !== lastTap.id && isInPlace && tap.time - lastTap.time < DOUBLE_TAP;
  if (!isDouble) lastTap = tap;
  return isDouble;
}

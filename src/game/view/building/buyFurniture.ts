/** Buys a piece of furniture for a shop, and places it. */
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import type { Node } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { FurnitureRef } from '../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/** Type of festive furniture. The player places it later; other furniture is placed right after the purchase. */
const FESTIVE = 3;

/**
 * Buys furniture, and then calls `bought`. Asks for confirmation first if the price is in diamonds.
 * Returns false if the player can't pay.
 */
export function buyFurniture(row: FurnitureRef, target: Node, bought?: () => void): boolean {
  if (row.preRefId > 0 && !IndustryProxy.re.isFurnitureUnlock(row.preRefId)) {
    UIHelper.showTips(Lang.m32);
    return true;
  }
  const [price] = ItemUtils.design2itemList(row.cost);
  if (!ItemUtils.checkAndShowConsumeEnoughWithLog(row.cost)) return false;
  const confirm = () => void buy(row, bought);
  if (price?.itemRefId !== eItem.DIAMONDS) confirm();
  else {
    BeMgr.it.bindView('CommonBuyPackConfirmDialog', BeTransVO.create(target));
    UIHelper.showBuyPackConfirmView(Lang.p118 + row.name, row.cost, confirm);
  }
  return true;
}

async function buy({ refId, slotId, type }: FurnitureRef, bought?: () => void) {
  await IndustryProxy.re.sendBuildingFurnitureUnlock(refId);
  UIHelper.showTips(Lang.p305);
  bought?.();
  if (type !== FESTIVE) await IndustryProxy.re.sendBuildingFurnitureSet(slotId, refId);
}

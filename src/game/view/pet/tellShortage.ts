/** Tells the player that they have too little of an item for hatching pets, and shows where to get it. */
import { Lang } from '../../../core/text/Lang';
import type { PointerEvent } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';

export function tellShortage({ id, count }: { id: number; count: number }, event?: PointerEvent) {
  const item = new ItemVO(id, count);
  UIHelper.showTips(item.itemName + Lang.p16);
  ItemUtils.showCustomItemDetailWithLog(item, event);
}

/** Shows items in the bag: sorts them, and decides which ones have a badge. */
import { eItem } from '../../../core/defs/eItem';
import { hearTaps } from '../../../core/util/listBinding';
import type { List, PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { CyclicityActivityProxy } from '../../../model/cyclicity/CyclicityActivityProxy';
import { ItemComposeRefMgr } from '../../../model/item/ItemComposeRefMgr';
import type { ItemVO } from '../../../model/item/ItemVO';
import { CmdItemType } from '../../../runtime/net/protocol/enums';
import { ItemBox } from '../item/item/ItemBox';

/** Sorts items by group, then by quality (the best first), then by ID. */
export function inBagOrder(cells: ItemVO[]) {
  const keyed = cells.map((item) => ({ item, group: item.getItemConfig()?.group ?? 0 }));
  keyed.sort((a, b) => a.group - b.group || b.item.order - a.item.order || a.item.itemRefId - b.item.itemRefId);
  return keyed.map(({ item }) => item);
}

/**
 * Returns true if an item has a badge: it can be combined, has an unrevealed gift code, is new, or its data row asks
 * for a badge.
 */
export function hasBadge(item: ItemVO) {
  const recipeTakes = ItemComposeRefMgr.it.composeCountByItemRefId.get(item.itemRefId);
  const isNew = item.itemRefId === eItem.CYCLICITY_ACTIVITY_ITEM && !CyclicityActivityProxy.re.itemRed;
  return (
    (!!recipeTakes && item.count >= recipeTakes) ||
    (item.itemType === CmdItemType.cdkeyGift && item.cdkShowRp()) ||
    isNew ||
    item.getItemConfig()?.redDot === 1
  );
}

/**
 * Removes the badge from the item of the lantern fair (走马灯会) after the player has looked at it. Ignores other items.
 */
export function noteLook({ itemRefId }: ItemVO) {
  if (itemRefId === eItem.CYCLICITY_ACTIVITY_ITEM) CyclicityActivityProxy.re.itemRed = true;
}

/** Shows the items in the list, and calls `open` when the player taps one. */
export function showCells(list: List, cells: readonly ItemVO[], open: (item: ItemVO, click: PointerEvent) => void) {
  list.visible = cells.length > 0;
  list.itemRender = ItemBox;
  list.renderHandler = (cell: ItemBox, index: number) => {
    const item = cells[index];
    cell.showTipsEnable = false;
    cell.showOperation = true;
    cell.setData(item);
    RPMgr.setIcon(hasBadge(item), cell, null, { right: 8, top: 4 });
  };
  hearTaps(list, (index, click) => {
    if (cells[index]) open(cells[index], click);
  });
  list.array = cells as ItemVO[];
}

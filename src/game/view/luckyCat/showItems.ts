/** Shows items in one row that is as wide as they are. */
import type { List } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemBox } from '../item/item/ItemBox';

export function showItems(list: List, items: readonly ItemVO[]) {
  list.itemRender = ItemBox;
  list.renderHandler = (cell: ItemBox, index: number) => cell.setData(items[index]);
  list.repeatX = Math.max(1, items.length);
  list.array = [...items];
  UIHelper.setListSize(list);
}

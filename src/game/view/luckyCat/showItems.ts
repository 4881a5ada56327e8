/** Shows items in a single row, and makes the list as wide as that row. */
import type { List } from '../../../engine';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { ItemVO } from '../../../model/item/ItemVO';
import { listGoods } from '../item/item/listGoods';

export function showItems(list: List, items: readonly ItemVO[]) {
  list.repeatX = Math.max(1, items.length);
  listGoods(list, items);
  UIHelper.setListSize(list);
}

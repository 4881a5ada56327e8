/** List of rewards after a battle: five in a row, centred. If there are more than two rows, the list scrolls. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { List } from '../../../engine';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemBox } from '../item/item/ItemBox';

const [COLUMNS, CELL] = [5, 128];

/** Shows the rewards. Returns by how much the list is higher than one row, in layout pixels. */
export function showRewards(list: List, items: readonly ItemVO[], cellClass: typeof ItemBox = ItemBox): number {
  const rows = Math.ceil(items.length / COLUMNS);
  const more = Math.max(0, (list.spaceY + CELL) * ((rows > 2 ? 2.5 : rows) - 1));
  list.height = CELL + more;
  GameUtil.setList(list, [...items], cellClass);
  GameUtil.setListItemMiddle(list, items.length, COLUMNS, CELL);
  return more;
}

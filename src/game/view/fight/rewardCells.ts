/** Rewards in rows of five, centred; two rows and a half are seen at most. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { List } from '../../../engine';
import type { ItemVO } from '../../../model/item/ItemVO';
import { ItemBox } from '../item/item/ItemBox';

const [COLUMNS, CELL] = [5, 128];

/** Answers by how much the list is higher than one row. */
export function showRewards(list: List, items: readonly ItemVO[], cellClass: typeof ItemBox = ItemBox): number {
  const rows = Math.ceil(items.length / COLUMNS);
  const more = Math.max(0, (list.spaceY + CELL) * ((rows > 2 ? 2.5 : rows) - 1));
  list.height = CELL + more;
  GameUtil.setList(list, [...items], cellClass);
  GameUtil.setListItemMiddle(list, items.length, COLUMNS, CELL);
  return more;
}

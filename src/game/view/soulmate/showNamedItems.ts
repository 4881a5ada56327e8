/** Shows items side by side, with their names in a colour that shows how rare they are. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Label, List, Node } from '../../../engine';
import type { ItemVO } from '../../../model/item/ItemVO';
import type { ItemBox } from '../item/item/ItemBox';

const MOST_A_ROW = 5;

/** Shows these items in a list. Its entries need an `ItemBox` named "item" and a label named "name". */
export function showNamedItems(list: List, items: readonly ItemVO[]) {
  list.renderHandler = (cell: Node, index: number) => {
    const name = cell.getChildByName('name') as Label;
    (cell.getChildByName('item') as ItemBox).setData(items[index]);
    name.text = items[index].itemName;
    name.color = GameUtil.getOrderColor(items[index].order);
  };
  list.array = [...items];
  GameUtil.setListItemMiddle(list, items.length, MOST_A_ROW);
}

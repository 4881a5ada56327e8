/** Lists what the caravan carries on the silk road, and shows how full it is. */
import type { Label, List } from '../../../engine';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadUtil } from '../../../model/silkRoad/SilkRoadUtil';
import { HoldCell } from './item/HoldCell';

export function showHold(list: List, load: Label, total: Label) {
  const { re } = SilkRoadProxy;
  load.text = String(re.getItemCount());
  total.text = `/${SilkRoadUtil.getTotal()}`;
  list.itemRender = HoldCell;
  list.renderHandler = (cell: HoldCell, index: number) => cell.setParcel(list.array[index]);
  list.array = re.getItems();
}

/** A small menu beside a tap: what belongs to a function. The next tap closes it. */
import { NodeEvent, stage } from '../../../engine';
import { MainCityFunctionBtnsUI } from '../../../gen/ui/ui/mainCity/MainCityFunctionBtnsUI';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { MainCitySmallIconItem } from './MainCitySmallIconItem';

const CELL = { one: 80, two: 180, height: 95 };

export class MainCityFunctionBtns extends MainCityFunctionBtnsUI {
  setData([fnId, x, y]: readonly [fnId: number, x: number, y: number]) {
    const { list, img } = this;
    this.size(stage.width, stage.height);
    this.on(NodeEvent.Tap, this, this.destroy);
    const rows = FuncOpenProxy.re.getOpenSubFnIds(fnId);
    list.itemRender = MainCitySmallIconItem;
    list.renderHandler = (cell: MainCitySmallIconItem, index: number) => cell.setData(rows[index]);
    list.width = rows.length > 1 ? CELL.two : CELL.one;
    list.height = Math.ceil(rows.length / 2) * CELL.height;
    list.array = rows;
    img.size(list.width + 50, list.height + 30);
    const room = stage.height - img.height;
    const [left, top] = y > room ? [x + 150, room] : [x + 50, y - 50];
    // It stays inside the page.
    img.pos(Math.max(0, Math.min(left, stage.width - img.width)), Math.max(0, top));
  }
}

/** A menu beside a tap: all that belongs to a function, with its badges. The next tap closes it, or a screen that opens. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { type List, NodeEvent, stage, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { MainCityFunctionBtnsUI } from '../../../gen/ui/ui/mainCity/MainCityFunctionBtnsUI';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { badgePath } from './badgePath';
import { type CityIcon, cityIcon } from './cityIcon';
import { MainCitySmallIconItem } from './MainCitySmallIconItem';

const CELL = { width: 80, step: 100, height: 95 };
const MARGIN = { width: 50, height: 30 };
/** Two columns, and more where those would grow longer than this; the widest scrolls. */
const ROWS = 6;
const COLUMNS = { few: 2, most: 6 };
/** Between the menu and the page's edges. */
const EDGE = 12;
/** It leaves her portrait in sight. */
const HEAD = 232;

export class MainCityFunctionBtns extends MainCityFunctionBtnsUI {
  override $varName = 'MainCityFunctionBtns';

  /** The tap, on the page. */
  private readonly spot = { x: 0, y: 0 };

  setData([fnId, x, y]: readonly [fnId: number, x: number, y: number]) {
    const { list, spot } = this;
    const { container } = LayerMgr.it;
    Object.assign(spot, { x: x - container.x, y: y - container.y });
    this.on(NodeEvent.Tap, this, this.close);
    // It lies over everything, and would hide what comes up by itself; the tap that opens a screen is still under way.
    EventCenter.ED.once(NotifyName.OpenView, this, () => timer.callLater(this, this.close));
    const icons = FuncOpenProxy.re.getOpenSubFnIds(fnId).map(cityIcon);
    list.itemRender = MainCitySmallIconItem;
    list.renderHandler = (cell: MainCitySmallIconItem, index: number) => drawIcon(cell, icons[index]);
    list.array = icons;
    this.fit();
    stage.hooks.on('resize', this, this.fit);
  }

  /** Beside the tap, and wholly on the page. */
  private fit() {
    const { list, img, spot } = this;
    const { container } = LayerMgr.it;
    const [x, y] = [container.x + spot.x, container.y + spot.y];
    this.size(stage.width, stage.height);
    fitMenu(list, list.length);
    img.size(list.width + MARGIN.width, list.height + MARGIN.height);
    const room = stage.height - img.height;
    const [left, top] = y > room ? [x + 150, room] : [x + 50, y - 50];
    const page = edges();
    img.pos(within(left, page.left, page.right - img.width), within(top, page.top, page.bottom - img.height));
  }

  private close() {
    this.destroy();
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    stage.hooks.offAllCaller(this);
    timer.clearAll(this);
    super.onDestroy();
  }
}

function drawIcon(cell: MainCitySmallIconItem, [row, activityId]: CityIcon) {
  cell.setData(row, activityId);
  // The list would cut what stands out of its cells.
  RPMgr.rebind(cell, badgePath(row.refId), null, { right: 0, top: 0, isWay: true });
}

function fitMenu(list: List, count: number) {
  const wanted = Math.max(COLUMNS.few, Math.ceil(count / ROWS));
  const columns = Math.min(count, COLUMNS.most, wanted);
  const { top, bottom } = edges();
  const most = Math.floor((bottom - top - MARGIN.height) / CELL.height);
  list.repeatX = columns;
  list.size(CELL.step * (columns - 1) + CELL.width, Math.min(most, Math.ceil(count / columns)) * CELL.height);
}

/** Between these it stays: beside the page there may be bars. */
function edges() {
  const { x, y, displayWidth, displayHeight } = LayerMgr.it.container;
  const top = y + HEAD + screenSettings.topHeight;
  return { left: x + EDGE, right: x + displayWidth - EDGE, top, bottom: y + displayHeight - EDGE };
}

const within = (at: number, least: number, most: number) => Math.max(least, Math.min(at, most));

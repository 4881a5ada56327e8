/** Small menu of features that opens beside a tapped icon. It closes at the next tap, or when a screen opens. */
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
/** Icons in a column before the menu gets another column. */
const ROWS = 6;
/** Minimum and maximum number of columns. If the maximum isn't enough, the menu scrolls. */
const COLUMNS = { few: 2, most: 6 };
/** Layout pixels between the menu and the edges of the game. */
const EDGE = 12;
/** Height that the menu leaves free at the top, so that it doesn't cover the player's portrait. */
const HEAD = 232;

export class MainCityFunctionBtns extends MainCityFunctionBtnsUI {
  override $varName = 'MainCityFunctionBtns';

  /** Position of the tap inside the game's container. */
  private readonly spot = { x: 0, y: 0 };

  setData([fnId, x, y]: readonly [fnId: number, x: number, y: number]) {
    const { list, spot } = this;
    const { container } = LayerMgr.it;
    Object.assign(spot, { x: x - container.x, y: y - container.y });
    this.on(NodeEvent.Tap, this, this.close);
    // Closes the menu when a screen opens, but only after the tap that opens the screen has been handled.
    EventCenter.ED.once(NotifyName.OpenView, this, () => timer.callLater(this, this.close));
    const icons = FuncOpenProxy.re.getOpenSubFnIds(fnId).map(cityIcon);
    list.itemRender = MainCitySmallIconItem;
    list.renderHandler = (cell: MainCitySmallIconItem, index: number) => drawIcon(cell, icons[index]);
    list.array = icons;
    this.fit();
    stage.hooks.on('resize', this, this.fit);
  }

  /** Places the menu beside the tap, but completely inside the game. */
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
  // Place the badge inside the icon, because the list cuts off everything outside its cells.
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

/**
 * Returns the area in which the menu may be placed, in stage coordinates. In a wide window, it excludes the bars beside
 * the game.
 */
function edges() {
  const { x, y, displayWidth, displayHeight } = LayerMgr.it.container;
  const top = y + HEAD + screenSettings.topHeight;
  return { left: x + EDGE, right: x + displayWidth - EDGE, top, bottom: y + displayHeight - EDGE };
}

const within = (at: number, least: number, most: number) => Math.max(least, Math.min(at, most));

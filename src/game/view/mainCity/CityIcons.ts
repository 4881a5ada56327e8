/** Icons on the main street (城坊) of the city, which open features. The player can fold them away to the sides. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { Global } from '../../../core/defs/Global';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { device, type List, type Node, NodeEvent, timer } from '../../../engine';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import type { MainCityViewUI } from '../../../gen/ui/ui/mainCity/MainCityViewUI';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { FuncOpenProxy } from '../../../model/funcOpen/FuncOpenProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { TabActivityRank } from '../activityRank/TabActivityRank';
import { badgePath } from './badgePath';
import { cityDoors } from './cityDoors';
import { type CityIcon, cityIcon } from './cityIcon';
import { drawInTurn } from './drawInTurn';
import { homeEntries } from './homeEntries';
import { MainCityFuncIconItem } from './MainCityFuncIconItem';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';
import { MainCityIconItem } from './MainCityIconItem';
import { MainCitySmallIconItem } from './MainCitySmallIconItem';
import { makeRoom } from './makeRoom';

interface IconCell extends Node {
  setData(row: FunctionOpenRef, activityId?: string): void;
  getData(): FunctionOpenRef | null;
}

/** List of icons on the city screen, with the class of its icons and the position of their badges. */
interface Place {
  list: List;
  cell: new () => IconCell;
  badge: { right?: number; top?: number };
}

/**
 * Large icons at the top, in layout pixels. A row has `perRow` icons, or `besideRank` while the button for the token
 * contest is beside it.
 */
const LEFT = { size: 112, left: 16, perRow: 7, besideRank: 6 };
/** Icons at the left edge, in layout pixels. */
const FUNC = { size: 80, left: 20, top: 470, perColumn: 5 };
/** Small icons at the right edge, in layout pixels. `end` is the free height below their list. */
const SMALL = { width: 84, height: 98, right: 8, end: 324 };
/**
 * Positions of the buttons for the guild feast and for red packets on the city's Home tab. The buttons are in the sky
 * of the background picture, where they cover no buildings.
 */
const SKY = { top: 226, feast: 392, redPacket: 528 };
/** Layout pixels between two lists. */
const GAP = 4;
const ARROWS = { open: 'ui/main/main_btn_sq01.png', folded: 'ui/main/main_btn_sq02.png' };
/** Milliseconds between two checks for badges on hidden icons. */
const BADGE_CHECK = 60_000;
/** Icons that open a menu of other icons. */
const MENUS: readonly number[] = [eFnId.SuperOneyuan, eFnId.WeekendFrenzy];

export class CityIcons {
  private isFold = UserLocalStore.getCityIconsFolded();
  /** True once the lists have slid in or out, so that an update of the icons doesn't repeat the animation. */
  private isInPlace = false;
  /** True while `fillLater` waits for the browser to be idle. */
  private isFillLater = false;
  /** Lists of icons. The index is `mainPosition` of the features in the list. */
  private readonly places: readonly (Place | null)[];

  constructor(private readonly view: MainCityViewUI) {
    const { listRight, listLeft, listLeftFunc, listRightFunc } = view;
    const large = { cell: MainCityIconItem, badge: { right: -4, top: -4 } };
    this.places = [
      null,
      { list: listRight, cell: MainCitySmallIconItem, badge: {} },
      { list: listLeft, ...large },
      { list: listLeftFunc, ...large },
      { list: listRightFunc, cell: MainCityFuncIconItem, badge: { right: 50, top: -10 } },
    ];
    for (const place of this.places) if (place) this.drawCells(place);
    view.rightArrow.initRightArrow();
    for (const arrow of [view.boxLeftListArrow, view.rightArrow]) arrow.on(NodeEvent.Tap, this, this.toggle);
    timer.loop(BADGE_CHECK, this, this.checkLeftBadge);
  }

  dispose() {
    timer.clearAll(this);
    this.isFillLater = false;
  }

  private get isInStreet() {
    return Global.curMainCityTab === MainCityTab.Building;
  }

  // ---- icons

  updateIcon() {
    const { view, places } = this;
    if (this.isInStreet) this.fill();
    else this.fillLater();
    for (const place of places) if (place) place.list.visible = this.isInStreet && place.list.length > 0;
    view.boxLeftListArrow.visible = this.isInStreet;
    this.placeWaiting();
    this.isInPlace &&= this.isInStreet;
    this.showRankTab();
    if (this.isInStreet) makeRoom(view);
    this.fitLists();
    this.updateArrow();
    this.updateRightArrow();
  }

  private fill() {
    this.isFillLater = false;
    const icons = visibleIcons();
    this.places.forEach((place, position) => {
      if (!place) return;
      place.list.itemRender = place.cell;
      place.list.array = icons.filter(([row]) => row.mainPosition === position);
    });
  }

  /**
   * Fills the hidden lists when the browser is idle, so that this doesn't delay a tab that the player has just opened.
   */
  private fillLater() {
    if (this.isFillLater) return;
    if (!device.whenIdle) return this.fill();
    this.isFillLater = true;
    device.whenIdle(() => this.isFillLater && this.fill());
  }

  private get isAtHome() {
    return Global.curMainCityTab === MainCityTab.Home;
  }

  /**
   * Places the buttons for the guild feast and for red packets. On the Home tab, they are in the sky of the background
   * picture. On the other tabs, they are beside the banners.
   */
  private placeWaiting() {
    const { viewGuildFeast, viewRedpacket } = this.view;
    const sky = SKY.top + screenSettings.topHeight;
    // Always unsets `top` or `bottom`, because a node with both would be stretched.
    const feast = this.isAtHome
      ? { right: SKY.feast, bottom: undefined, top: sky }
      : { right: 120, top: undefined, bottom: 322 };
    const redPacket = this.isAtHome
      ? { left: undefined, right: SKY.redPacket, bottom: undefined, top: sky }
      : { right: undefined, left: 276, top: undefined, bottom: 320 };
    Object.assign(viewGuildFeast, feast, { visible: true });
    Object.assign(viewRedpacket, redPacket);
  }

  private drawCells({ list, badge }: Place) {
    list.renderHandler = (cell: IconCell, index: number) => {
      const [row, activityId] = list.array[index] as CityIcon;
      cell.setData(row, activityId);
      const kind = row.refId === eFnId.colouredGlaze ? ERPIconType.NewIcon : null;
      // Removes the old badge from this icon only, because controls on open screens may show the same badge.
      RPMgr.release(cell);
      for (const path of badgePaths(row.refId)) RPMgr.setNode(cell, path, kind, { ...badge, isWay: true });
    };
  }

  /** Places the lists below each other. If they overlapped, the upper one would block taps on the lower one. */
  private fitLists() {
    const { listLeft, listRight, listLeftFunc, listRightFunc, panelLeft } = this.view;
    const { limitGiftIconItem, newHandGiftIcon } = this.view;
    const { repeatX, spaceX, spaceY } = listLeft;
    const own = this.ownIcons();
    const count = listLeft.length + own.length;
    own.forEach((node, index) => {
      const place = listLeft.length + index;
      node.pos((place % repeatX) * (LEFT.size + spaceX), Math.floor(place / repeatX) * (LEFT.size + spaceY));
    });
    const widthOf = (icons: number) => span(Math.min(icons, repeatX), LEFT.size, spaceX);
    const heightOf = (icons: number) => span(Math.ceil(icons / repeatX), LEFT.size, spaceY);
    listLeft.size(widthOf(listLeft.length), heightOf(listLeft.length));
    panelLeft.size(widthOf(count) + listLeft.x, heightOf(count));
    const top = panelLeft.top ?? 0;
    const below = this.isFold || !this.isInStreet ? top : top + panelLeft.height + GAP;
    listRight.top = limitGiftIconItem.top = newHandGiftIcon.top = below;
    this.view.boxLeftListArrow.top = below + SMALL.height + GAP;
    listLeftFunc.top = listRightFunc.top = Math.max(FUNC.top + screenSettings.topHeight, below + SMALL.height + GAP);
    listLeftFunc.repeatX = Math.max(1, Math.ceil(listLeftFunc.length / FUNC.perColumn));
    listLeftFunc.width = span(listLeftFunc.repeatX, FUNC.size, listLeftFunc.spaceX);
    const room = this.view.height - SMALL.end - listRightFunc.top;
    const perColumn = Math.max(1, Math.floor(room / (SMALL.height + listRightFunc.spaceY)));
    listRightFunc.repeatX = Math.max(1, Math.ceil(listRightFunc.length / perColumn));
    listRightFunc.width = span(listRightFunc.repeatX, SMALL.width, listRightFunc.spaceX);
    this.view.rightArrow.right = SMALL.right + listRightFunc.width;
  }

  /** Returns the visible buttons that are placed after the icons in `listLeft`, but aren't part of that list. */
  private ownIcons() {
    const { btnChongb, boxMakeTotalTarget } = this.view;
    return [btnChongb, boxMakeTotalTarget].filter(({ visible }) => visible);
  }

  /** Shows the button for the token contest during the contest, and shortens the rows of icons to leave room for it. */
  private showRankTab() {
    const { tabRank, listLeft } = this.view;
    const isShown =
      OpenMgr.checkOpenId(eFnId.ForwardRank) &&
      DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.ForwardRank) &&
      !!ActivityRankProxy.re.info;
    tabRank.visible = isShown;
    if (isShown) for (const child of tabRank.children) if (child instanceof TabActivityRank) child.init();
    listLeft.repeatX = isShown ? LEFT.besideRank : LEFT.perRow;
  }

  // ---- folding the icons away

  private toggle() {
    this.isFold = !this.isFold;
    UserLocalStore.setCityIconsFolded(this.isFold);
    this.isInPlace = false;
    this.fitLists();
    this.updateArrow();
    this.checkLeftBadge();
    this.updateRightArrow();
  }

  private updateArrow() {
    const { listLeft, btnLeftListArrow, panelLeft, listLeftFunc, listRightFunc } = this.view;
    btnLeftListArrow.visible = listLeft.length > 0;
    btnLeftListArrow.skin = this.isFold ? ARROWS.folded : ARROWS.open;
    // Skips the slide animation if the lists are already in place, for example when only an icon has been added.
    if (this.isInPlace) return this.keepFolded();
    this.isInPlace = this.isInStreet;
    if (this.isFold) {
      for (const node of [panelLeft, listLeftFunc]) UIHelper.leftOut(node);
      UIHelper.rightOut(listRightFunc);
    } else {
      // The lists slide in from outside the screen, so they can be drawn one by one in the next frames.
      if (this.isInStreet) drawInTurn(this.view, new Set([panelLeft, listLeftFunc, listRightFunc]));
      UIHelper.leftIn(panelLeft, LEFT.left);
      UIHelper.leftIn(listLeftFunc, FUNC.left);
      UIHelper.rightIn(listRightFunc, SMALL.right);
    }
  }

  /** Keeps folded lists outside the screen, even if they have become wider. */
  private keepFolded() {
    if (!this.isFold) return;
    const { listLeftFunc, panelLeft, listRightFunc } = this.view;
    for (const node of [panelLeft, listLeftFunc]) Object.assign(node, { left: -node.width, alpha: 0 });
    Object.assign(listRightFunc, { right: -listRightFunc.width, alpha: 0 });
  }

  private updateRightArrow() {
    const { listRightFunc, rightArrow } = this.view;
    rightArrow.fold = this.isFold;
    rightArrow.visible = listRightFunc.length > 0 && this.isInStreet;
    rightArrow.rpShow = this.isFold && hasBadge(listRightFunc);
  }

  /** Shows a badge on the arrow if a hidden icon has one. */
  private checkLeftBadge() {
    const { boxTop, listLeft, listLeftFunc, btnLeftListArrow } = this.view;
    if (!boxTop.visible) return;
    const isShown = this.isFold && (hasBadge(listLeft) || (listLeftFunc.visible && hasBadge(listLeftFunc)));
    RPMgr.setIcon(isShown, btnLeftListArrow, null, { top: -18, right: -8 });
  }

  // ---- finding the icon of a feature

  /** Stage coordinates to which the icon of a new feature flies; null if the city has no button for the feature. */
  funcPoint(row: FunctionOpenRef) {
    const node = this.nodeOf(row);
    return node ? node.toGlobal({ x: node.width / 2, y: node.height / 2 }) : null;
  }

  private nodeOf(row: FunctionOpenRef): Node | null | undefined {
    const { listRight, listLeft, vTabBtnComponent: tabs } = this.view;
    switch (row.refId) {
      case eFnId.talent:
        return tabs.btnRencai;
      case eFnId.achieve:
        return cellWithPicture(listRight, [row.icon, row.icon2]);
      case eFnId.limitActivity:
      case 1311:
        return cellWithPicture(listLeft, [row.icon, row.icon2]);
      case eFnId.giftExpress:
      case 1312:
        return cellWithPicture(listLeft, ['fuli2']);
      default:
        return this.doorOf([row.refId, row.parentId]);
    }
  }

  /** Returns the visible icon of one of these features, otherwise the tab that leads to its icon or building. */
  private doorOf(fnIds: readonly number[]): Node | null {
    const { listRight, listLeft, vTabBtnComponent: tabs } = this.view;
    // The lists may not be filled yet: while another tab is open, they are filled only when the browser is idle.
    if (this.isFillLater) this.fill();
    for (const list of [listLeft, listRight]) {
      const index = list.array.findIndex(([row]: CityIcon) => fnIds.includes(row.refId));
      if (index >= 0) return (this.isInStreet && list.getCell(index)) || tabs.btnMainCity;
    }
    const isHere = ({ fnId }: { fnId?: number }) => fnId !== undefined && fnIds.includes(fnId);
    if (Object.values(cityDoors).some(isHere)) return tabs.btnMainCity;
    return homeEntries.some(isHere) ? tabs.btnHome : null;
  }

  /** Returns the icon of the seven-day sign-in, or of the screen that contains the sign-in as a tab page. */
  getSevenSignItem() {
    const iconOf = (fnId: number) => cellsOf(this.view.listLeft).find((cell) => cell.getData()?.refId === fnId);
    return iconOf(eFnId.sevenDaySign) ?? iconOf(FunctionOpenRefMgr.it.getParFnId(eFnId.sevenDaySign)) ?? null;
  }
}

/**
 * Returns the paths of the badges that an icon shows. A menu shows the badges of its unlocked features, because the
 * menu's own path also includes locked ones.
 */
function badgePaths(fnId: number) {
  if (!MENUS.includes(fnId)) return [badgePath(fnId)];
  return FuncOpenProxy.re.getOpenSubFnIds(fnId).map(({ refId }) => badgePath(refId));
}

/** Returns all icons that the city shows now, in their order. */
function visibleIcons() {
  const isShown = (row: FunctionOpenRef) =>
    row.type === 1 &&
    row.mainPosition > 0 &&
    OpenMgr.checkOpenId(row.refId) &&
    MainCityIconCustomChecker.isShowIcon(row);
  const rows = FunctionOpenRefMgr.it.getFunctionOpenRefList().filter(isShown);
  return rows.sort((a, b) => a.order - b.order).map(cityIcon);
}

const span = (count: number, size: number, space: number) => Math.max(0, size * count + space * (count - 1));

const cellsOf = (list: List) => list.cells as unknown as IconCell[];

/**
 * Returns true if any icon in the list has a badge. Ignores the icon for dream suits (`colouredGlaze`), whose badge
 * only means that something is new.
 */
function hasBadge(list: List) {
  // Doesn't look at the cells, because the list may not have drawn them yet.
  const fnIds = list.array.map(([row]: CityIcon) => row.refId).filter((fnId) => fnId !== eFnId.colouredGlaze);
  return fnIds.flatMap(badgePaths).some((path) => RPMgr.isCalled(path));
}

function cellWithPicture(list: List, names: readonly string[]) {
  const skins = names.filter(Boolean).map((name) => PathUtil.getMainIcon(name));
  return cellsOf(list).find((cell) => skins.includes((cell as MainCityIconItem).imgIcon.skin));
}

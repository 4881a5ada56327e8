/** The one stack of open screens: opens and closes them, hides what a full screen covers, and keeps the mask under the top dialog. */
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { NotifyName } from '../../../core/defs/NotifyName';
import { firstHalfOf, forgetPaid } from '../../../core/util/meansToPay';
import {
  Cover,
  cancelTap,
  clock,
  Image,
  type Node,
  NodeEvent,
  nodeAt,
  type PointerEvent,
  Shape,
  stage,
  takesTaps,
  tapNode,
  timer,
} from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { single } from '../../../framework/single';
import type { ScreenName } from '../../../gen/screens';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { LogEventConst } from '../../../runtime/log/LogEventConst';
import { LwLog, throwErr } from '../../../runtime/log/loggers';
import type { BaseMediator } from './BaseMediator';
import { DialogViewManager } from './DialogViewManager';
import { ELayerType } from './ELayerType';
import { LayerMgr } from './LayerMgr';
import { Loading } from './Loading';
import type { Opening, ScreenOpening } from './screenArgs';
import { screenSettings } from './screenSettings';
import { ViewMask } from './ViewMask';

declare global {
  interface NewsBodies {
    [NotifyName.OpenView]: string;
  }
}

export interface ScreenClass<T extends BaseMediator = BaseMediator> {
  new (name: string): T;
  readonly NAME: string;
  readonly fnId?: number;
}

type After = () => void;

const MAIN_CITY = LogEventConst.MAIN_CITY_VIEW;
const HOME = 'HomeView';
/** Frames for which touches are blocked after the mask moved, and from the start of a closing. */
const MASK_LOCK_FRAMES = 2;
const CLOSE_LOCK_FRAMES = 5;
/** A slow phone's frames would keep her waiting: each counts as no longer than this. */
const LONGEST_FRAME = 30;
const LOADING_DELAY = 400;
/** The second half of the double tap that opened a dialog doesn't close it; whoever taps through several in a row isn't held up. */
export const DOUBLE_TAP = 200;
/** No dialog reaches into the page's corner. */
const BESIDE = { x: 5, y: 5 };

export class ViewMgr {
  static get it() {
    return single(this);
  }

  static getLayer(screen: BaseMediator) {
    return LayerMgr.it.getLayer(screen.getLayerType());
  }

  private readonly screens = new Map<string, ScreenClass>();
  private mediators: BaseMediator[] = [];
  private bgMask: ViewMask | null = null;
  private fgMask: ViewMask | null = null;
  private loading: Loading | null = null;
  private defaultBg: Image | null = null;
  /** Off the stack, while their closing tweens run. */
  private readonly closing = new Set<BaseMediator>();
  /** When the last screen came. */
  private cameAt = 0;
  /** The screen that she had before her last. */
  private front?: BaseMediator;
  /** The music that was asked for last. */
  private played: BaseMediator['music'];
  /** All screens go at once. */
  private isLeaving = false;
  private waitOpenView: ScreenOpening[] = [];
  /** Screens that are just being built or opened again, and whether they asked to be closed. */
  private readonly busy = new Map<BaseMediator, { close: boolean }>();

  init() {
    if (this.bgMask) return;
    this.bgMask = new ViewMask(0.5);
    this.bgMask.name = this.bgMask.$varName = 'mask';
    this.bgMask.$varClass = 'Mask';
    this.bgMask.on(NodeEvent.Tap, this, this.leaveBeside);
    LayerMgr.it.uiLayer.addChild(this.bgMask);
    this.fgMask = new ViewMask(0);
    this.fgMask.name = 'lock';
    this.fgMask.stopsPressesOnly = true;
    LayerMgr.it.topLayer.addChild(this.fgMask);
  }

  /** Makes screens known by name, so that lower rooms can open them. */
  register(screens: readonly ScreenClass<any>[]) {
    for (const screen of screens) this.screens.set(screen.NAME, screen);
  }

  /** The registered screens, in the order of registration. */
  get registered(): readonly ScreenClass[] {
    return [...this.screens.values()];
  }

  /** Whether a name that comes from tables or servers is a screen's. */
  isRegistered(name: string): name is ScreenName {
    return this.screens.has(name);
  }

  // ---- opening

  /** Opens a class of its own: others are opened by their names. */
  push(screen: ScreenClass<any>, args?: unknown, after?: After) {
    this.pushMediator(screen.NAME, screen, args, after);
  }

  /** Opens a screen by name; one that is not registered opens nothing. */
  pushByName<Name extends ScreenName>(name: Name, ...opening: Opening<Name, [after?: After]>): boolean {
    const screen = this.screens.get(name);
    if (!screen) {
      LwLog.debug(`no screen is registered as ${name}`);
      return false;
    }
    this.pushMediator(name, screen, ...opening);
    return true;
  }

  /** Opens a screen because of a tap, and has the behaviour log know which. */
  pushFrom<Name extends ScreenName>(tapped: Node | null | undefined, name: Name, ...opening: Opening<Name>): boolean {
    if (tapped) BeMgr.it.bindView(name, BeTransVO.create(tapped));
    return this.pushByName(name, ...opening);
  }

  pushMediator(name: string, screen: ScreenClass<any>, args?: unknown, after?: After) {
    if (!name) throwErr('name是必须的');
    const last = this.getMediator(name);
    if (last?.linesUp && !this.closing.has(last)) {
      // She may have gone on from there: below another page nobody would close it.
      if (this.mediators.includes(last)) this.bringToTop(last);
      return last.bringLater(args);
    }
    AutoAssetMgr.it.openViewAsset(name);
    // It would not hear of the new arguments: it goes at once, and opens anew.
    if (last && this.closing.has(last) && !last.hearsReopen) this.endClosing(last);
    else if (last && !this.busy.has(last) && last.mustBeginAnew(args)) this.popMediator(last, false);
    const open = this.getMediator(name);
    // The end of the last one has brought another: this one comes after it.
    if (open && last && open !== last) return open.bringLater(args);
    if (open) this.reopen(open, args);
    else this.open(new screen(name), args);
    EventCenter.eventAll(NotifyName.OpenView, name);
    after?.();
  }

  private open(screen: BaseMediator, args: unknown) {
    screen.args = args;
    screen.init();
    this.add(screen);
  }

  private reopen(screen: BaseMediator, args: unknown) {
    setInput(screen, true);
    if (this.busy.has(screen) || screen.takesUp(args)) screen.args = args;
    // Asked for while it is being built: it comes onto the stack by itself.
    if (this.busy.has(screen)) return screen.onReopen();
    if (this.closesDuring(screen, () => screen.onReopen())) return this.popMediator(screen);
    if (this.mediators.includes(screen)) return this.bringToTop(screen);
    // It was closing: the end of its tween never comes, so the closing ends here.
    this.closing.delete(screen);
    screen.removeTween();
    this.add(screen);
  }

  private add(screen: BaseMediator) {
    const view = screen.getViewComponent();
    if (!view) throwErr(`${screen.getMediatorName()} has no view`);
    ViewMgr.getLayer(screen).addChild(view);
    setInput(screen, true);
    const closeAtOnce = this.registerScreen(screen);
    LwLog.debug(`open: ${screen.getMediatorName()}, viewId: ${screen.logGUId}`);
    this.mediators.push(screen);
    this.cameAt = clock.now();
    this.pushCompleted(screen);
    // A dialog is as high as what it says, which may change.
    if (screen.isDialog()) view.on(NodeEvent.Resize, this, () => centerInLayer(screen));
    cutSides(screen);
    if (closeAtOnce) {
      this.popMediator(screen, false);
    } else if (screen.isEnableEffect()) {
      screen.addPushTween();
    } else {
      this.setMaskAlpha(1);
      screen.isTweenComplete = true;
    }
  }

  /** Registers a screen with the facade; answers whether it asked to be closed meanwhile. */
  private registerScreen(screen: BaseMediator): boolean {
    try {
      return this.closesDuring(screen, () => AppFacade.it.registerMediator(screen));
    } catch (error) {
      // A screen that can't be built must not block its name for ever.
      AppFacade.it.removeMediator(screen.getMediatorName());
      throw error;
    }
  }

  /** Runs a step of a screen; answers whether it asked to be closed meanwhile, which is left to the caller. */
  private closesDuring(screen: BaseMediator, step: () => void): boolean {
    const state = { close: false };
    this.busy.set(screen, state);
    try {
      step();
    } finally {
      this.busy.delete(screen);
    }
    return state.close;
  }

  /** She has gone on to another page from there; battles and results have no way back, and end by themselves. */
  hasLeft(name: string) {
    const index = this.getIndexByMediatorName(name);
    const isPage = (screen: BaseMediator) => !screen.isDialog() && screen.waysOut.length > 0;
    return index >= 0 && this.mediators.some((screen, place) => place > index && isPage(screen));
  }

  bringBack(name: string) {
    const screen = this.mediators.find((one) => one.getMediatorName() === name);
    if (screen) this.bringToTop(screen);
  }

  private bringToTop(screen: BaseMediator) {
    if (this.getTop() === screen) return;
    screen.setVisible(true);
    const view = screen.getViewComponent();
    if (view) view.parent?.addChild(view);
    this.mediators = this.mediators.filter((other) => other !== screen);
    this.mediators.push(screen);
    this.pushCompleted(screen);
  }

  private pushCompleted(screen: BaseMediator) {
    this.front = screen;
    this.playMusic();
    this.adjustMask();
    centerInLayer(screen);
    this.sendOcclusion();
    if (!screen.isDialog()) this.showCovered(this.mediators.length - 2, false, screen);
  }

  // ---- closing

  /** Closes a screen, with its tween unless told otherwise. */
  popMediator(screen: BaseMediator | null | undefined, tween = true): void {
    if (!screen) return;
    // A page has no life of its own: its way out is that of the screen it stands in.
    if (screen.isPage) {
      this.popMediator(this.screenAround(screen));
      return;
    }
    const state = this.busy.get(screen);
    if (state) {
      state.close = true;
      return;
    }
    setInput(screen, false);
    if (this.mediators.includes(screen)) this.close(screen, tween);
    this.updateBackMainCityOpen();
    EventCenter.eventAll(NotifyName.CloseView, screen.getMediatorName());
  }

  private screenAround(page: BaseMediator) {
    const view: Node | null = page.getViewComponent();
    return [...this.busy.keys(), ...this.mediators].find((screen) => view?.isWithin(screen.getViewComponent()));
  }

  private close(screen: BaseMediator, tween: boolean) {
    forgetPaid();
    this.closing.add(screen);
    this.mediators = this.mediators.filter((other) => other !== screen);
    LwLog.debug(`close: ${screen.getMediatorName()}, viewId: ${screen.logGUId}`);
    if (!screen.isEnableEffect() || !tween) return this.closeCompleted(screen);
    this.setMaskAlpha(1);
    if (!screen.isPush) {
      screen.removeTween();
      return this.closeCompleted(screen);
    }
    this.lockFor(CLOSE_LOCK_FRAMES);
    screen.addPopTween(() => this.closeCompleted(screen));
  }

  /** Ends a closing where its tween stands. */
  private endClosing(screen: BaseMediator) {
    screen.removeTween();
    this.closeCompleted(screen);
  }

  private closeCompleted(screen: BaseMediator) {
    this.closing.delete(screen);
    AppFacade.it.removeMediator(screen.getMediatorName());
    this.playMusic();
    this.adjustMask();
    this.sendOcclusion();
    if (!screen.isDialog() && !this.isLeaving) this.showCovered(this.mediators.length - 1, true);
    EventCenter.event(MGNotifyName.EVENT_MEDIATOR_CLOSE, screen.getMediatorName());
    // Another one may come in its place at once.
    timer.callLater(this, this.goBack);
  }

  private goBack() {
    const top = this.getTop();
    if (!top || top === this.front) return;
    this.front = top;
    top.onFront();
  }

  pop() {
    this.getTop()?.destroy();
  }

  /** Leaves the top screen as a finger would. Answers false where no tap leads out of it. */
  leaveTop(): boolean {
    const way = this.wayOut();
    if (way) tapNode(way);
    return !!way;
  }

  /** What such a tap meets: the screen's own button, else what lies beside it or all around it. */
  private wayOut(): Node | null | undefined {
    const top = this.getTop();
    const button = top?.waysOut.find(takesTaps);
    if (!top || button) return button;
    const beside = nodeAt(LayerMgr.it.container.toGlobal(BESIDE));
    const isFree = beside === this.bgMask || !!beside?.isWithin(top.view);
    return isFree && (this.mayLeaveBeside() || closes(beside, top)) ? beside : null;
  }

  private mayLeaveBeside() {
    const top = this.getTop();
    return !this.closing.size && !!top?.isDialog() && top.isCloseOnSide();
  }

  private leaveBeside() {
    if (!this.mayLeaveBeside() || clock.now() - this.cameAt < DOUBLE_TAP) return;
    const top = this.getTop()!;
    const views = [top.getMediatorName()];
    AppFacade.it.sendNotification(MGNotifyName.SEND_BE_NET_BIND_VIEW_CMD, { target: this.bgMask, views });
    top.destroy();
  }

  popByName(name: string) {
    const screen = this.getMediator(name);
    if (!screen) return;
    setInput(screen, false);
    screen.destroy();
  }

  /** Closes everything without tweens, also what final closes open meanwhile. Nothing is drawn anew for that. */
  popAll() {
    this.isLeaving = true;
    try {
      AppFacade.it.quietly(() => this.closeAll(() => false));
    } finally {
      this.isLeaving = false;
    }
  }

  popAllWithoutMainUI() {
    this.closeAll((screen) => screen.getMediatorName() === MAIN_CITY);
  }

  private closeAll(keeps: (screen: BaseMediator) => boolean) {
    // Screens that open others while closing could go on for ever: some rounds are enough for any honest one.
    for (let round = 0; round < 100; round++) {
      const [leaving] = this.closing;
      const screen = leaving ?? this.mediators.findLast((other) => !keeps(other));
      if (!screen) break;
      this.mediators = this.mediators.filter((other) => other !== screen);
      this.endClosing(screen);
    }
    this.adjustMask();
  }

  // ---- what lies on what

  /** Walks down from an index and hides or shows what a full screen covers, up to the next full screen. */
  private showCovered(from: number, shown: boolean, pushed?: BaseMediator) {
    for (let i = from; i >= 0; i--) {
      const screen = this.mediators[i];
      if (pushed?.getMediatorName() === HOME && screen.getLayerType() === ELayerType.UI) {
        pushed.setVisible(false);
        return;
      }
      screen.setVisible(shown);
      if (!screen.isDialog()) return;
    }
  }

  /** The top screen's, or that of the first one below which has any. */
  playMusic() {
    if (this.isLeaving) return;
    const music = this.mediators.findLast((screen) => screen.music !== undefined)?.music;
    // What plays once may have ended.
    if (music && (music.loop || music !== this.played)) MusicManager.ins().playMusicById(music.id, music.loop);
    else if (music === null) MusicManager.ins().stopMusic();
    this.played = music;
  }

  private adjustMask() {
    const top = this.getTop();
    const mask = this.bgMask;
    if (!mask) return;
    if (top?.isDialog()) {
      const layer = top.getLayerType() === ELayerType.Top ? LayerMgr.it.topLayer : LayerMgr.it.uiLayer;
      layer.addChild(mask);
      const view = top.getViewComponent();
      const below = view?.parent === layer ? layer.children.indexOf(view) : layer.children.length - 1;
      layer.addChildAt(mask, Math.max(below - (layer.children.indexOf(mask) < below ? 1 : 0), 0));
      mask.setAlpha(top.maskAlpha);
      this.lockFor(MASK_LOCK_FRAMES);
    }
    mask.show(!!top?.isDialog());
  }

  private sendOcclusion() {
    const onlyDialogs = this.mediators.every((screen) => screen.isDialog());
    AppFacade.it.sendNotification(MGNotifyName.OcclusionCulling, onlyDialogs);
    LayerMgr.it.changeSpUpper();
  }

  /** Centres every screen again, after one of them took another size. */
  center() {
    for (const screen of this.mediators) centerInLayer(screen);
  }

  /** Fits every screen to a page of another size. */
  fitScreens() {
    this.center();
    for (const screen of this.mediators) {
      screen.fitSafeArea();
      if (screen.isAdustBg) screen.setBg();
      cutSides(screen);
    }
  }

  // ---- asking

  getTop(): BaseMediator | undefined {
    return this.mediators.at(-1);
  }

  /** The open screen of a name, one whose closing tween still runs included. */
  getMediator<T extends BaseMediator>(name: string): T | null {
    return AppFacade.it.retrieveMediator(name) as T | null;
  }

  /** All open screens, from the lowest to the top one. */
  get openScreens(): readonly BaseMediator[] {
    return this.mediators;
  }

  getMediatorCount() {
    return this.mediators.length;
  }

  getDialogCount() {
    return this.mediators.filter((screen) => screen.isDialog()).length;
  }

  /** Dialogs alone would lie over an empty stage. */
  get hasFullScreen() {
    return this.getMediatorCount() > this.getDialogCount();
  }

  getIndexByMediator(screen: BaseMediator) {
    return this.mediators.indexOf(screen);
  }

  getIndexByMediatorName(name: string) {
    return this.mediators.findIndex((screen) => screen.getMediatorName() === name);
  }

  getNameList() {
    return this.mediators.map((screen) => screen.getMediatorName()).join(',');
  }

  // ---- input lock, mask, waiting sign, background

  enableLock(locked: boolean) {
    timer.clear(this, this.enableLock);
    timer.clear(this, this.endLock);
    const lock = this.fgMask;
    if (!lock) return;
    if (locked) LayerMgr.it.topLayer.addChild(lock);
    lock.show(locked);
  }

  private lockFor(frames: number) {
    this.enableLock(true);
    timer.frameOnce(frames, this, this.enableLock, [false]);
    timer.once(frames * LONGEST_FRAME, this, this.endLock);
  }

  /** What comes by itself isn't closed by a tap that was meant for what she saw before. */
  holdTaps() {
    this.enableLock(true);
    timer.once(DOUBLE_TAP, this, this.endLock);
  }

  private endLock() {
    this.enableLock(false);
  }

  /** Ignores the second half of the double tap that opened a screen: the player hasn't read yet what its buttons do. */
  holdSecondHalf(press: PointerEvent) {
    const top = this.getTop();
    const first = firstHalfOf(press);
    if (!top || !first || this.cameAt < first.time) return;
    const target: Node | null = press.target;
    if (target?.isWithin(top.getViewComponent()) && !closes(target, top)) cancelTap(press.pointerId);
  }

  /** Dims the dialog mask as a whole, while a dialog comes or goes. */
  setMaskAlpha(alpha: number) {
    if (this.bgMask) this.bgMask.alpha = alpha;
  }

  setDialogMaskAlpha(alpha: number) {
    this.bgMask?.setAlpha(alpha);
  }

  showLoading(shown: boolean) {
    this.loadingSign().show(shown);
  }

  clearLoading() {
    this.loadingSign().clear();
  }

  private loadingSign() {
    if (!this.loading) {
      this.loading = new Loading(true, LOADING_DELAY);
      LayerMgr.it.topLayer.addChild(this.loading);
      this.loading.zOrder = 1;
    }
    return this.loading;
  }

  /** Draws the host's menu button when a page is told to behave as a mini-game. */
  initWxCapsule() {
    const capsule = new Image();
    capsule.skin = 'single/bg/wx.png';
    capsule.scale.set(1.8);
    capsule.top = screenSettings.topHeight + 32;
    capsule.right = 30;
    LayerMgr.it.topLayer.addChild(capsule);
  }

  addDefaultBg() {
    this.defaultBg ??= newDefaultBg();
    this.defaultBg.visible = true;
    LayerMgr.it.mainUILayer.addChildAt(this.defaultBg, 0);
  }

  removeDefaultBg() {
    if (!this.defaultBg) return;
    this.defaultBg.visible = false;
    this.defaultBg.removeFromParent();
  }

  // ---- screens that wait for the main city

  /** Queues screens to open once the player is back on the main city; each call opens one at most. */
  updateBackMainCityOpen(...entries: ScreenOpening[]) {
    for (const entry of entries) {
      const isThere = this.getMediator(entry.view) || this.waitOpenView.some((other) => other.view === entry.view);
      // With arguments it has something else to say.
      if (entry.args !== undefined || !isThere) this.waitOpenView.push(entry);
    }
    const atHome = this.mediators.length === 1 && this.getTop()?.getMediatorName() === MAIN_CITY;
    while (atHome && this.waitOpenView.length) {
      const { view, args } = this.waitOpenView.shift() as ScreenOpening;
      if (!this.pushByName(view, args)) continue;
      DialogViewManager.ins().countOneMore();
      return;
    }
  }

  /** Forgets the screens that wait, at logout. */
  clearWaiting() {
    this.waitOpenView = [];
  }
}

stage.hooks.on(NodeEvent.Down, ViewMgr, (press: PointerEvent) => ViewMgr.it.holdSecondHalf(press));

export function newDefaultBg() {
  const background = new Cover();
  background.skin = 'ui/jgg/jgg_35.png';
  background.top = background.left = background.right = 0;
  background.bottom = -ScreenAdapter.footH;
  return background;
}

/** Whether a tap on a node, or on what holds it, closes the screen. */
function closes(node: Node | null, screen: BaseMediator): boolean {
  const ends = [screen.onBtnClose, screen.destroy];
  return !!node && (ends.some((end) => node.listensFor(NodeEvent.Tap, screen, end)) || closes(node.parent, screen));
}

function setInput(screen: BaseMediator, on: boolean) {
  const view = screen.getViewComponent();
  if (view && !view.destroyed) view.mouseEnabled = on;
}

/** What slides past a full screen's sides would stay in sight on wide screens, and take taps. What reaches above and below the page stays. */
function cutSides(screen: BaseMediator) {
  const view: Node | null = screen.getViewComponent();
  const layer = view?.parent;
  if (!layer || screen.isDialog() || screen.fillsScreen) return;
  const before = view.mask as unknown as Node | undefined;
  view.mask = null as never;
  before?.destroy();
  const { contentW, contentH, renderW } = ScreenAdapter;
  // Phones have less than a point beside the page, and are spared the drawing.
  if (renderW - contentW < 1) return;
  const frame = new Shape().drawRect(0, -contentH, contentW, contentH * 3, { fill: 0xffffff });
  view.mask = layer.addChild(frame);
}

/** Turns and scales about its middle, in the middle of its layer, on whole units. */
function centerInLayer(screen: BaseMediator) {
  const view: Node | null = screen.getViewComponent();
  const layer = view?.parent;
  if (!view || view.destroyed || !layer) return;
  view.pivotX = Math.floor(view.width / 2);
  view.pivotY = Math.floor(view.height / 2);
  view.pos(Math.floor(layer.width / 2), Math.floor(layer.height / 2));
}

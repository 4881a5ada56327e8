/**
 * Opens and closes all screens. Hides the screens that a full screen covers, and keeps the dark mask behind the top
 * dialog.
 */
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
  Tween,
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
import { SocketClient } from '../../../runtime/net/SocketClient';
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
const LOGIN = 'LoginView';
/** Frames for which taps are blocked after the dark mask has moved. */
const MASK_LOCK_FRAMES = 2;
/** Frames for which taps are blocked after a screen has started to close. */
const CLOSE_LOCK_FRAMES = 5;
/**
 * Taps are blocked for a number of frames. Each frame counts as at most this many milliseconds, so that slow phones
 * don't block taps for too long.
 */
const LONGEST_FRAME = 30;
/** Milliseconds of waiting for the server before a turning wheel appears. */
const LOADING_DELAY = 400;
/** Maximum number of milliseconds for which a dialog stays invisible while it waits for a reply. */
const LONGEST_WAIT = 400;
/**
 * For this many milliseconds after a screen has opened, taps don't close it, because they may be part of a double tap.
 */
export const DOUBLE_TAP = 200;
/** Location near the corner of the screen, for checking what a tap beside a dialog would hit. */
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
  /** Screens whose closing animation is running. They aren't in `mediators` any more. */
  private readonly closing = new Set<BaseMediator>();
  /** Time at which a screen was last opened. */
  private cameAt = 0;
  /** Screen that came to the top last. After it has closed, the `onFront` of the screen below it runs. */
  private front?: BaseMediator;
  /** Music that was started last, or null for silence. */
  private played: BaseMediator['music'];
  /** True while all screens are being closed. */
  private isLeaving = false;
  /** Screens that open when the player returns to the main city. */
  private waitOpenView: ScreenOpening[] = [];
  /**
   * Screens that are being built or opened again at this moment. `close` is true if the screen has asked to be closed.
   */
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

  /** Registers screens by name, so that code in lower layers can open them without importing them. */
  register(screens: readonly ScreenClass<any>[]) {
    for (const screen of screens) this.screens.set(screen.NAME, screen);
  }

  /** All registered screens, in the order in which they were registered. */
  get registered(): readonly ScreenClass[] {
    return [...this.screens.values()];
  }

  /** Returns true if a screen has this name. Use it for names from data tables or from the server. */
  isRegistered(name: string): name is ScreenName {
    return this.screens.has(name);
  }

  // ---- opening screens

  /** Opens a screen by its class, for screens that aren't registered. Open all others by name. */
  push(screen: ScreenClass<any>, args?: unknown, after?: After) {
    this.pushMediator(screen.NAME, screen, args, after);
  }

  /** Opens a registered screen. Returns false if no screen has this name. */
  pushByName<Name extends ScreenName>(name: Name, ...opening: Opening<Name, [after?: After]>): boolean {
    const screen = this.screens.get(name);
    if (!screen) {
      LwLog.debug(`no screen is registered as ${name}`);
      return false;
    }
    this.pushMediator(name, screen, ...opening);
    return true;
  }

  /** Opens a screen because the player has tapped a control, and writes the control into the tap log. */
  pushFrom<Name extends ScreenName>(tapped: Node | null | undefined, name: Name, ...opening: Opening<Name>): boolean {
    if (tapped) BeMgr.it.bindView(name, BeTransVO.create(tapped));
    return this.pushByName(name, ...opening);
  }

  pushMediator(name: string, screen: ScreenClass<any>, args?: unknown, after?: After) {
    if (!name) throwErr('name是必须的');
    const last = this.getMediator(name);
    if (last?.linesUp && !this.closing.has(last)) {
      // The open screen (`last`) can show `args` only after the player has closed it, so this brings it to the top.
      if (this.mediators.includes(last)) this.bringToTop(last);
      return last.bringLater(args);
    }
    AutoAssetMgr.it.openViewAsset(name);
    // If the screen can't show the new arguments, it is removed at once and built again.
    if (last && this.closing.has(last) && !last.hearsReopen) this.endClosing(last);
    else if (last && !this.busy.has(last) && last.mustBeginAnew(args)) this.popMediator(last, false);
    const open = this.getMediator(name);
    // If `open` isn't `last`, it is a new screen that `last` opened while closing. Then `args` must wait until `open`
    // has closed.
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
    // If the screen is still being built, `add` puts it on top later.
    if (this.busy.has(screen)) return screen.onReopen();
    if (this.closesDuring(screen, () => screen.onReopen())) return this.popMediator(screen);
    if (this.mediators.includes(screen)) return this.bringToTop(screen);
    // The screen was closing. Stops its animation, which would have removed it, and adds it again.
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
    // The height of a dialog can change together with its content.
    if (screen.isDialog()) view.on(NodeEvent.Resize, this, () => centerInLayer(screen));
    cutSides(screen);
    if (closeAtOnce) {
      this.popMediator(screen, false);
    } else if (screen.isEnableEffect()) {
      this.appear(screen);
    } else {
      this.setMaskAlpha(1);
      screen.isTweenComplete = true;
    }
  }

  /**
   * Starts the opening animation of a screen. If a dialog waits for a reply that fills it, the dialog stays invisible
   * until then, but not for long.
   */
  private appear(screen: BaseMediator) {
    const view = screen.getViewComponent();
    if (!view || !screen.isDialog() || !screen.awaitsContent) return screen.addPushTween();
    const latest = clock.now() + LONGEST_WAIT;
    const look = () => {
      const waits = screen.awaitsContent && SocketClient.it.isWaiting && clock.now() < latest;
      setInput(screen, !waits);
      this.cameAt = clock.now();
      if (waits) return;
      timer.clear(view, look);
      screen.addPushTween();
    };
    view.alpha = 0;
    setInput(screen, false);
    timer.frameLoop(1, view, look);
  }

  /** Builds a screen and lets it receive notifications. Returns true if the screen has asked to be closed meanwhile. */
  private registerScreen(screen: BaseMediator): boolean {
    try {
      return this.closesDuring(screen, () => AppFacade.it.registerMediator(screen));
    } catch (error) {
      // If building the screen fails, its name must become free again. Otherwise the screen could never be opened.
      AppFacade.it.removeMediator(screen.getMediatorName());
      throw error;
    }
  }

  /** Runs a function. Returns true if the screen has asked to be closed meanwhile. The caller must then close it. */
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

  /**
   * Returns true if the player has opened another full screen above the screen with this name. Battles and results
   * don't count, because they have no close button and end by themselves.
   */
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
    this.adjustMask(screen.isDialog());
    centerInLayer(screen);
    this.sendOcclusion();
    if (!screen.isDialog()) this.showCovered(this.mediators.length - 2, false, screen);
  }

  // ---- closing screens

  /** Closes a screen. Skips the closing animation if `tween` is false. */
  popMediator(screen: BaseMediator | null | undefined, tween = true): void {
    if (!screen) return;
    // A page can't be closed alone, so the screen that contains it is closed.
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
    if (!screen.isPush) {
      screen.removeTween();
      return this.closeCompleted(screen);
    }
    this.lockFor(CLOSE_LOCK_FRAMES);
    screen.addPopTween(() => this.closeCompleted(screen));
  }

  /** Skips the rest of the closing animation and removes the screen. */
  private endClosing(screen: BaseMediator) {
    screen.removeTween();
    this.closeCompleted(screen);
  }

  private closeCompleted(screen: BaseMediator) {
    this.closing.delete(screen);
    AppFacade.it.removeMediator(screen.getMediatorName());
    this.playMusic();
    this.adjustMask(screen.isDialog());
    this.sendOcclusion();
    if (!screen.isDialog() && !this.isLeaving) this.showCovered(this.mediators.length - 1, true);
    EventCenter.event(MGNotifyName.EVENT_MEDIATOR_CLOSE, screen.getMediatorName());
    // Runs at the end of the frame, because another screen may open at once.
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

  /** Closes the top screen as a tap by the player would. Returns false if no tap can close it. */
  leaveTop(): boolean {
    const way = this.wayOut();
    if (way) tapNode(way);
    return !!way;
  }

  /**
   * Returns the node that the player can tap to close the top screen: a close button, or the area beside the dialog.
   */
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

  /**
   * Closes all screens at once, without their closing animations. Screens that open meanwhile are closed, too. No
   * screen receives notifications during this.
   */
  popAll() {
    this.isLeaving = true;
    try {
      AppFacade.it.quietly(() => this.closeAll(() => false));
    } finally {
      this.isLeaving = false;
    }
  }

  /** Closes all screens except the main city. */
  popAllWithoutMainUI() {
    this.closeAll((screen) => screen.getMediatorName() === MAIN_CITY);
  }

  private closeAll(keeps: (screen: BaseMediator) => boolean) {
    // Limits the loop, because closing screens could open others for ever.
    for (let round = 0; round < 100; round++) {
      const [leaving] = this.closing;
      const screen = leaving ?? this.mediators.findLast((other) => !keeps(other));
      if (!screen) break;
      this.mediators = this.mediators.filter((other) => other !== screen);
      this.endClosing(screen);
    }
    this.adjustMask(false);
  }

  // ---- covered screens, music, dark mask, sizes

  /** Hides or shows the screens that a full screen covers. Goes down from index `from` to the next full screen. */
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

  /** Hides a full screen that closes soon, and shows the screens below it, unless another full screen covers them. */
  uncover(name: string) {
    const index = this.getIndexByMediatorName(name);
    if (index < 0 || this.mediators.slice(index + 1).some((screen) => !screen.isDialog())) return;
    this.mediators[index].setVisible(false);
    this.showCovered(index - 1, true);
  }

  /** Plays the music of the top screen or, if it has none, of the next screen below that has any. */
  playMusic() {
    if (this.isLeaving) return;
    const music = this.mediators.findLast((screen) => screen.music !== undefined)?.music;
    // Music that doesn't repeat may have ended already, and must not start again.
    if (music && (music.loop || music !== this.played)) MusicManager.ins().playMusicById(music.id, music.loop);
    else if (music === null) MusicManager.ins().stopMusic();
    this.played = music;
  }

  /** Places the dark mask behind the top dialog. Hides the mask if the top screen isn't a dialog. */
  private adjustMask(fades: boolean) {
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
    if (fades) mask.fade(!!top?.isDialog());
    else mask.show(!!top?.isDialog());
  }

  private sendOcclusion() {
    const onlyDialogs = this.mediators.every((screen) => screen.isDialog());
    AppFacade.it.sendNotification(MGNotifyName.OcclusionCulling, onlyDialogs);
    LayerMgr.it.changeSpUpper();
  }

  /** Centres all screens again, for example when one of them has changed its size. */
  center() {
    for (const screen of this.mediators) centerInLayer(screen);
  }

  /** Adapts all open screens to a new size of the window. */
  fitScreens() {
    this.center();
    for (const screen of this.mediators) {
      screen.fitSafeArea();
      if (screen.isAdustBg) screen.setBg();
      cutSides(screen);
    }
  }

  // ---- finding and counting open screens

  getTop(): BaseMediator | undefined {
    return this.mediators.at(-1);
  }

  /** Returns the open screen with this name, or null. Also finds a screen whose closing animation is still running. */
  getMediator<T extends BaseMediator>(name: string): T | null {
    return AppFacade.it.retrieveMediator(name) as T | null;
  }

  /** All open screens, from bottom to top. */
  get openScreens(): readonly BaseMediator[] {
    return this.mediators;
  }

  getMediatorCount() {
    return this.mediators.length;
  }

  getDialogCount() {
    return this.mediators.filter((screen) => screen.isDialog()).length;
  }

  /** True if a full screen is open. If only dialogs are open, the stage behind them is empty. */
  get hasFullScreen() {
    return this.getMediatorCount() > this.getDialogCount();
  }

  /** True if a full screen of the game itself is open. The login screen doesn't count. */
  get isInGame() {
    return this.mediators.some((screen) => !screen.isDialog() && screen.getMediatorName() !== LOGIN);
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

  // ---- blocked taps, dark mask, loading sign, background

  /** Blocks taps on all screens, or allows them again. */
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

  /**
   * Blocks taps for a moment after a pop-up has opened by itself, because the player may have wanted to tap something
   * behind it.
   */
  holdTaps() {
    this.enableLock(true);
    timer.once(DOUBLE_TAP, this, this.endLock);
  }

  private endLock() {
    this.enableLock(false);
  }

  /**
   * Ignores the second half of the double tap that opened a screen, because the player hasn't read yet what its buttons
   * do.
   */
  holdSecondHalf(press: PointerEvent) {
    const top = this.getTop();
    const first = firstHalfOf(press);
    if (!top || !first || this.cameAt < first.time) return;
    const target: Node | null = press.target;
    if (target?.isWithin(top.getViewComponent()) && !closes(target, top)) cancelTap(press.pointerId);
  }

  /** Sets the opacity of the whole mask, and stops its fading. */
  setMaskAlpha(alpha: number) {
    if (!this.bgMask) return;
    Tween.clearAll(this.bgMask);
    this.bgMask.alpha = alpha;
  }

  /** Sets how dark the mask is when it is fully visible. */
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

  /** Shows a picture of the host app's menu button while a browser simulates the host app. */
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

  /**
   * Queues screens that open when the player returns to the main city. If the player is already there, opens the first
   * one at once.
   */
  updateBackMainCityOpen(...entries: ScreenOpening[]) {
    for (const entry of entries) {
      const isThere = this.getMediator(entry.view) || this.waitOpenView.some((other) => other.view === entry.view);
      // A screen with arguments may show something new, so it is added even if it is already open or waiting.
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

  /** Forgets the screens that should open when the player returns to the main city. Called at logout. */
  clearWaiting() {
    this.waitOpenView = [];
  }
}

stage.hooks.on(NodeEvent.Down, ViewMgr, (press: PointerEvent) => ViewMgr.it.holdSecondHalf(press));

/** Picture of paper, for screens without a background picture of their own. */
export const DEFAULT_BG = 'ui/jgg/jgg_35.png';

export function newDefaultBg() {
  const background = new Cover(DEFAULT_BG);
  background.top = background.left = background.right = 0;
  background.bottom = -ScreenAdapter.footH;
  return background;
}

/**
 * Returns true if a tap on a node only closes the screen. If the node has no tap handler, its nearest parent with one
 * counts.
 */
function closes(node: Node | null, screen: BaseMediator): boolean {
  let tapped = node;
  while (tapped && !tapped.listensFor(NodeEvent.Tap)) tapped = tapped.parent;
  return [screen.onBtnClose, screen.destroy].some((end) => tapped?.listensFor(NodeEvent.Tap, screen, end));
}

function setInput(screen: BaseMediator, on: boolean) {
  const view = screen.getViewComponent();
  if (view && !view.destroyed) view.mouseEnabled = on;
}

/**
 * Cuts off what reaches beyond the left and right sides of a full screen. On wide displays, it would be visible and
 * could be tapped.
 */
function cutSides(screen: BaseMediator) {
  const view: Node | null = screen.getViewComponent();
  const layer = view?.parent;
  if (!layer || screen.isDialog() || screen.fillsScreen) return;
  const before = view.mask as unknown as Node | undefined;
  view.mask = null as never;
  before?.destroy();
  const { contentW, contentH, renderW } = ScreenAdapter;
  // If the screen is as wide as the display, as on phones, there is nothing to cut off. A mask would only cost drawing
  // time.
  if (renderW - contentW < 1) return;
  const frame = new Shape().drawRect(0, -contentH, contentW, contentH * 3, { fill: 0xffffff });
  view.mask = layer.addChild(frame);
}

/**
 * Centres a screen in its layer, at whole layout pixels. Its pivot is in the middle, so that it grows and shrinks from
 * there.
 */
function centerInLayer(screen: BaseMediator) {
  const view: Node | null = screen.getViewComponent();
  const layer = view?.parent;
  if (!view || view.destroyed || !layer) return;
  view.pivotX = Math.floor(view.width / 2);
  view.pivotY = Math.floor(view.height / 2);
  view.pos(Math.floor(layer.width / 2), Math.floor(layer.height / 2));
}

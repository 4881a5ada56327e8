/** Base class of all screens and dialogs: arguments, opening and closing, backgrounds, and space for the notch. */
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import type { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { Global } from '../../../core/defs/Global';
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { PlatformType } from '../../../core/defs/PlatformType';
import {
  type Callback,
  Cover,
  clock,
  comesOfTap,
  Dialog,
  type Image,
  Label,
  type Node,
  NodeEvent,
  type PointerEvent,
  runCallback,
  runningTap,
  stage,
  Tween,
  timer,
} from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { Mediator } from '../../../framework/Mediator';
import type { PlainNews } from '../../../framework/news';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { ResManager } from '../../../runtime/assets/ResManager';
import { LwLog, throwErr } from '../../../runtime/log/loggers';
import { type GuideTarget, GuideUIMgr } from '../../guide/GuideUIMgr';
import { DialogViewManager } from './DialogViewManager';
import { ELayerType } from './ELayerType';
import { EmptyTip } from './EmptyTip';
import { FitRows } from './FitRows';
import { viewOf } from './layoutsAhead';
import type { ScreenFor, ScreenOpening } from './screenArgs';
import { screenSettings } from './screenSettings';
import { DEFAULT_BG, newDefaultBg, ViewMgr } from './ViewMgr';

export enum EBehaviorResult {
  OpenView = 'open_view',
  CloseView = 'close_view',
}

/** Arguments that can name a second screen. It opens when the first one's opening animation has ended. */
interface FollowedArgs {
  pushView?: ScreenOpening;
}

/** Controls that `BaseMediator` uses if the screen's layout contains them. */
interface CommonControls {
  btnClose?: Node;
  btnBack?: Node;
  imgBg?: Image;
  titleName?: Label;
  lbTitle?: Label;
  /** Title bar of a full screen. */
  boxBar?: Node;
  /** Box with everything below the title bar. */
  boxPage?: Node;
}

const TITLE_LIMIT = 160;
const WIDE_TITLE_LIMIT = 520;
const TITLE_SIZE = 40;
const FEMALE_BG_SCALE = 1.54;

let openings = 1;
let views = 0;

export abstract class BaseMediator<View extends Node = Node> extends Mediator<View> {
  /** Name by which the screen is opened. It must be unique. */
  static readonly NAME: string;
  /** Feature to which the screen belongs. */
  static readonly fnId?: number;

  /** Class of the view, generated from the layout. If the layout's root is a `Dialog`, the screen opens as a dialog. */
  abstract readonly layout: new () => View;

  fnId = (this.constructor as typeof BaseMediator).fnId ?? 0;
  maskAlpha = 0.7;
  dialogEffectScale = 0.6;
  dialogEffectDuration = 150;
  isAdustBg = true;
  fitItemsTopHeight: (Node | null | undefined)[] = [];
  fitItemsCtrlBtnHeight: (Node | null | undefined)[] = [];
  fitItemsBoth: (Node | null | undefined)[] = [];
  fitItemsBottomHeight: (Node | null | undefined)[] = [];
  readonly uiId = ++views;
  logGUId = 0;
  /** True from the start of the opening animation until the closing animation starts. */
  isPush = false;
  /** True when the opening animation has ended, or if there is none. */
  isTweenComplete = false;
  /** Music of this screen, or null for silence. If undefined, the music of the screen below continues. */
  music?: { id: eBackgroundMusic; loop: boolean } | null;
  /** True if the screen is shown as a page inside another screen. See `CommonStackView`. */
  isPage = false;

  protected _args: any = null;
  protected _isDialog = false;
  protected _isEnableEffect = false;
  protected _isCloseOnSide = false;
  /** True if the screen sends the notifications `MediatorOpen` and `MediatorClose`. */
  protected _isEventSwitch = false;
  protected _atlasNames: string[] | null = null;
  protected _isClose = false;
  /** Arguments with which the screen was last opened, before `dealArgs` converted them. */
  private askedWith: unknown;
  private openTime = clock.now();
  private stayTime = -1;
  private guideIds: number[] = [];
  /** Functions that find controls for the new-player guide, by the id of the control. */
  private readonly guideFinders = new Map<number, (...step: any[]) => Node | null | undefined>();
  private defaultBg: Image | null = null;
  private femaleBg: Image | null = null;
  /** Control that the player tapped to open the screen. Undefined if it was opened without a tap. */
  private openedBy: Node | undefined;

  get view(): View {
    return this.viewComponent as View;
  }

  get ui(): View {
    return this.view;
  }

  private get controls(): CommonControls {
    return (this.viewComponent ?? {}) as CommonControls;
  }

  // ---- methods that screens can override

  /**
   * Creates the view. The arguments are already set. To change how a dialog opens, override this method and call
   * `toDialog` after `super.init()`.
   */
  init() {
    const view = viewOf(this.layout);
    if (view instanceof Dialog) this.toDialog();
    this.setViewComponent(view);
  }

  /** Converts the arguments each time the screen is opened. `getArgs` returns the result. */
  dealArgs(args: any): any {
    return args;
  }

  /** Fills the view and adds handlers to its controls. Runs once, when the screen opens. */
  onInitUI() {}

  /** Override this to move more controls away from the host app's buttons. Runs only inside the host app. */
  fitSpePos() {}

  /** Registers the controls to which the new-player guide can point. Runs each time the screen becomes visible. */
  collectGuideNode() {}

  /**
   * Runs when the screen is opened again while it is open. The new arguments are already set. Screens that don't
   * override this method are closed and built again if the arguments differ.
   */
  onReopen() {}

  /** True if the screen is always closed and built again when it is opened again, even without arguments. */
  readonly opensAnew: boolean = false;

  /** Returns true if the open screen already shows what these arguments ask for. It then stays as it is. */
  shows(args: any): boolean {
    return isAlike(this.askedWith, args);
  }

  /** Returns true if the open screen must be closed and built again to show these arguments. */
  mustBeginAnew(args: unknown) {
    return this.opensAnew || !(this.hearsReopen || saysNothing(args) || this.shows(args));
  }

  /** Returns true if the open screen replaces its old arguments with `args`. It does this even if `args` is empty. */
  takesUp(args: unknown) {
    return this.hearsReopen || saysNothing(args) || isAlike(this.askedWith, args);
  }

  /** True if the screen also fills the space at its sides on wide displays. Other screens are cut off there. */
  readonly fillsScreen: boolean = false;

  /** True if the screen shows one result or reward at a time. New ones wait until the player has closed the screen. */
  readonly linesUp: boolean = false;

  /** Opens the screen again with these arguments when it has closed. */
  bringLater(args: unknown) {
    DialogViewManager.ins().push(this.mediatorName as ScreenFor<unknown>, args);
  }

  /**
   * True while a reply is still missing that fills the dialog and decides how high it is. The dialog appears a little
   * later then. Override this if the dialog sets its height itself.
   */
  get awaitsContent(): boolean {
    return EmptyTip.waitsIn(this.view) || FitRows.awaitsRows(this.view);
  }

  /**
   * Runs when the screen is on top again because the screens above it have closed. Draws it again, because its data may
   * have changed.
   */
  onFront() {
    this.drawAnew();
  }

  /** True if the screen can show new arguments without being built again. */
  get hearsReopen() {
    return this.onReopen !== BaseMediator.prototype.onReopen;
  }

  getLayerType(): ELayerType {
    return ELayerType.UI;
  }

  getCloseBtn(): Node | undefined {
    return this.controls.btnClose;
  }

  /** Buttons with which the player closes the screen. */
  get waysOut(): Node[] {
    return [this.getCloseBtn(), this.controls.btnBack].filter((button) => button !== undefined);
  }

  onBtnClose(event?: Pick<PointerEvent, 'currentTarget'>) {
    if (event) {
      const body = { target: event.currentTarget, mediatorName: this.mediatorName };
      this.sendNotification(MGNotifyName.SEND_BE_CLOSE_CMD, body);
    }
    this.destroy();
  }

  /** Runs when the screen closes, while its view still exists. */
  onClose() {
    timer.clear(this, this.destroy);
  }

  /** Runs last when the screen closes. The view and the arguments don't exist any more. */
  finalClose() {}

  addDyResImg(path: string) {
    return path;
  }

  // ---- methods that screens call

  /**
   * Makes the screen a dialog. `effect` animates its opening and closing. `closeOnSide` lets the player close it with a
   * tap beside it.
   */
  toDialog(effect = true, closeOnSide = true) {
    this._isDialog = true;
    this._isEnableEffect = effect;
    this._isCloseOnSide = closeOnSide;
  }

  /**
   * Returns the arguments with which the screen was opened. To get their type, pass the screen's name:
   * `getArgs<'EmailDetailView'>()`. Base classes pass the type itself.
   */
  getArgs(): any;
  getArgs<Name extends keyof ScreenArgs>(): ScreenArgs[Name];
  getArgs<T>(): T;
  getArgs() {
    return this._args;
  }

  set args(args: unknown) {
    this.askedWith = args;
    this.openedBy = runningTap()?.node;
    this._args = this.dealArgs(args) ?? null;
  }

  /**
   * Sets the music of this screen, or silence if the id is null. When the screen closes, the music of the screen below
   * plays again.
   */
  setMusic(id: eBackgroundMusic | null, loop = true) {
    this.music = id && { id, loop };
    ViewMgr.it.playMusic();
  }

  /**
   * Runs a callback that was passed to this dialog, for example after the player has confirmed. Server requests of the
   * callback are logged as results of the tap that opened the dialog.
   */
  runForOpener(callback: Callback | null | undefined, ...values: unknown[]) {
    const go = () => void runCallback(callback, ...values);
    if (this.openedBy?.destroyed === false) comesOfTap(this.openedBy, go);
    else go();
  }

  isDialog() {
    return this._isDialog;
  }

  isEnableEffect() {
    return this._isEnableEffect;
  }

  isCloseOnSide() {
    return this._isCloseOnSide;
  }

  isSetFnId() {
    return this.fnId > 0;
  }

  getUIID() {
    return this.uiId;
  }

  setOpenTime() {
    this.openTime = clock.now();
  }

  getOpenTime() {
    return clock.now() - this.openTime;
  }

  /** Closes the screen. */
  destroy() {
    ViewMgr.it.popMediator(this);
  }

  /** Closes the screen after some time. Another call starts the time again. */
  autoClose(ms = 1000) {
    timer.once(ms, this, this.destroy);
  }

  enableLock(locked: boolean) {
    ViewMgr.it.enableLock(locked);
  }

  setTitle(text: string, font?: string, color?: string) {
    const label = this.titleLabel();
    if (!label) {
      LwLog.warn(`${this.mediatorName} has no label for a title`);
      return;
    }
    label.text = text;
    if (font) label.font = font;
    if (color) label.color = color;
    label.visible = true;
  }

  private titleLabel(): Label | undefined {
    const { titleName, lbTitle } = this.controls;
    return [titleName, lbTitle].find((label) => label && !label.destroyed);
  }

  /** Returns the script of this class that is attached to a node, or undefined if there is none. */
  getScript<T>(node: Node, type: new (...args: any[]) => T): T | undefined {
    const script = (node as { getComponent?: (type: unknown) => T | undefined } | null)?.getComponent?.(type);
    if (!script) LwLog.warn(`${this.mediatorName}: no script ${type.name} on ${node?.$varName ?? 'a missing node'}`);
    return script;
  }

  // ---- opening and closing

  override onRegister() {
    AutoAssetMgr.it.addViewAtlas(this._atlasNames, this.viewComponent, this.mediatorName);
    this.onInitUI();
    this.fitSafeArea();
    for (const button of this.waysOut) button.on(NodeEvent.Tap, this, this.onBtnClose);
    this.onVisibleUI(true);
    this.eventSwitch(MGNotifyName.MediatorOpen);
    this.logEvent(true);
    if (this.isAdustBg) this.setBg();
    if (Global.isAdaptTitle) this.fitTitle();
    if (screenSettings.labels) this.addNameLabel();
    if (!this._isDialog && !this.isPage) this.addDefaultBg();
  }

  override onRemove() {
    this._isClose = true;
    lastWords(this, () => this.onClose());
    this.logEvent(false);
    lastWords(this, () => this.viewComponent?.destroy());
    this.guideFinders.clear();
    this.eventSwitch(MGNotifyName.MediatorClose);
    if (this.viewComponent) {
      timer.clearAll(this.viewComponent);
      Tween.clearAll(this.viewComponent);
    }
    timer.clearAll(this);
    EventCenter.ED.offAllCaller(this);
    this._atlasNames = null;
    this._args = null;
    this.fnId = 0;
    this.releaseAssets();
    lastWords(this, () => this.finalClose());
  }

  private releaseAssets() {
    ResManager.ins().release(this.mediatorName);
    AutoAssetMgr.it.clearAsset(this.mediatorName);
    AutoAssetMgr.it.closeViewAsset(this.mediatorName);
    AutoAssetMgr.it.printLoadedMap();
  }

  eventSwitch(name: PlainNews) {
    if (!this._isEventSwitch) return;
    EventCenter.ED.event(name, this);
    this.sendNotification(name, this.fnId, name);
  }

  /** Logs that the screen has opened or closed. For a timed activity, the log entry also contains the activity. */
  logEvent(opened: boolean, activityId?: string) {
    const now = Date.now();
    if (opened) this.logGUId = openings++;
    this.stayTime = opened ? now : now - this.stayTime;
    this.sendNotification(MGNotifyName.SEND_BE_OPEN_CMD, {
      isOpen: opened ? EBehaviorResult.OpenView : EBehaviorResult.CloseView,
      mediatorName: this.mediatorName,
      logGUId: this.logGUId,
      nameList: ViewMgr.it.getNameList(),
      logStayTime: this.stayTime,
      ext: this.logDetails(activityId),
    });
  }

  /** Override this to log more details when the screen opens or closes, such as the id of its activity. */
  protected logDetails(_activityId?: string): object | undefined {
    return undefined;
  }

  // ---- visibility, and controls for the new-player guide

  setVisible(visible: boolean) {
    if (!this.viewComponent) return;
    this.viewComponent.visible = visible;
    if (visible) this.onVisibleUI(true);
  }

  isVisible() {
    return !!this.viewComponent?.visible;
  }

  onVisibleUI(visible: boolean) {
    if (!visible || !this.viewComponent) return;
    this.collectGuideNode();
    GuideUIMgr.it.events.event('shown', [this.viewComponent]);
  }

  /** Registers a control to which the new-player guide can point. */
  setGuideUI(uid: number, target: GuideTarget, flag = false) {
    if (!this.guideIds.includes(uid)) this.guideIds.push(uid);
    if (typeof target !== 'function') return GuideUIMgr.it.set(uid, target, flag);
    // The guide keeps `find` after the screen has closed. So `find` refers to nothing of the screen except this map,
    // which is empty then. Otherwise the closed screen would stay in memory.
    const { guideFinders } = this;
    if (!this._isClose) guideFinders.set(uid, target);
    const find = (...step: any[]) => guideFinders.get(uid)?.(...step) ?? null;
    GuideUIMgr.it.set(uid, find, flag);
  }

  removeGuideUI(uid: number, flag = false) {
    if (!this.guideIds.includes(uid)) return;
    this.guideIds = this.guideIds.filter((other) => other !== uid);
    GuideUIMgr.it.remove(uid, flag);
  }

  /**
   * Tells the new-player guide that the controls of this screen have changed. If `flag` is false, removes them from the
   * guide.
   */
  dealGuideUI(flag: boolean) {
    if (flag || !this.guideIds.length) {
      GuideUIMgr.it.sendEvent(this.guideIds, flag);
      return;
    }
    GuideUIMgr.it.removeList(this.guideIds);
    this.guideIds = [];
  }

  // ---- animations for opening and closing

  addPushTween() {
    const view: Node = this.view;
    this.isPush = true;
    const options = { complete: () => this.onPushed() };
    Tween.clearAll(view);
    view.alpha = 0;
    if (!this._isDialog) {
      Tween.to(view, { alpha: 1 }, this.dialogEffectDuration, options);
      return;
    }
    view.scale.set(this.dialogEffectScale);
    const grown = { alpha: 1, scaleX: 1, scaleY: 1 };
    Tween.to(view, grown, this.dialogEffectDuration, { ...options, ease: 'backOut' });
  }

  addPopTween(complete: () => void) {
    const view: Node = this.view;
    this.isPush = false;
    Tween.clearAll(view);
    if (!this._isDialog) {
      Tween.to(view, { alpha: 0 }, this.dialogEffectDuration, { complete });
      return;
    }
    const shrunk = { alpha: 0, scaleX: this.dialogEffectScale, scaleY: this.dialogEffectScale };
    Tween.to(view, shrunk, this.dialogEffectDuration, { complete, ease: 'strongOut' });
  }

  /** Stops the running animation. Its `complete` function won't run. */
  removeTween() {
    if (this._isEnableEffect && this.viewComponent) Tween.clearAll(this.viewComponent);
  }

  private onPushed() {
    this.isTweenComplete = true;
    const next = (this._args as FollowedArgs | null)?.pushView;
    if (next?.view) ViewMgr.it.pushByName(next.view, next.args);
  }

  // ---- space for the notch, and long titles

  /**
   * Moves controls away from the notch, the home bar and the host app's buttons. Runs again when the window's size
   * changes.
   */
  fitSafeArea() {
    const { topHeight, controlButtonHeight, bottomHeight } = screenSettings;
    // The outer screen of a page already leaves this space free.
    const { boxBar, boxPage }: CommonControls = this.isPage ? {} : this.controls;
    moveDown([boxBar, boxPage, ...this.fitItemsTopHeight], topHeight);
    moveDown(this.fitItemsCtrlBtnHeight, controlButtonHeight);
    moveDown(this.fitItemsBoth, topHeight + controlButtonHeight);
    keepClear([boxPage, ...this.fitItemsBottomHeight], 'bottom', bottomHeight);
    if (Global.appType === PlatformType.WX) this.fitSpePos();
  }

  /** Reduces the font size of a long title until the title fits. */
  private fitTitle() {
    const { titleName, lbTitle } = this.controls;
    const label = titleName?.text ? titleName : lbTitle?.text ? lbTitle : undefined;
    if (!label) return;
    const limit = label === titleName ? TITLE_LIMIT : WIDE_TITLE_LIMIT;
    const room = label.hasWidth ? Math.min(label.width, limit) : limit;
    const ruler = new Label();
    ruler.font = label.font;
    ruler.text = label.text;
    let size = label.fontSize || TITLE_SIZE;
    do {
      ruler.fontSize = size;
      size -= 2;
    } while (ruler.textWidth * label.scaleX > room && size > 2);
    ruler.destroy();
    label.fontSize = size;
    label.valign = 'middle';
  }

  private addNameLabel() {
    const label = new Label();
    label.text = this.mediatorName;
    label.fontSize = 30;
    label.pos(80, this._isDialog ? 100 : 0);
    this.view.addChild(label);
  }

  // ---- backgrounds

  /**
   * Sets the background picture, if one is given. In full screens, enlarges the background until it covers everything.
   */
  setBg(skin?: string) {
    const { imgBg } = this.controls;
    if (!imgBg || imgBg.destroyed) return;
    if (skin) imgBg.skin = skin;
    if (this._isDialog) return;
    this.fitBg();
    // The picture's size is known only after it has loaded.
    imgBg.on(NodeEvent.Loaded, this, this.fitBg);
  }

  private fitBg() {
    const { imgBg } = this.controls;
    if (!imgBg || imgBg.destroyed) return;
    ScreenAdapter.adjustBigMap(imgBg);
    // JPG pictures aren't transparent, so the default background behind them is hidden to save drawing time.
    if (this.defaultBg) this.defaultBg.visible = !(imgBg.texture && imgBg.skin.endsWith('.jpg'));
  }

  addDefaultBg() {
    if (!this.viewComponent) return;
    this.defaultBg ??= newDefaultBg();
    this.defaultBg.visible = true;
    this.viewComponent.addChildAt(this.defaultBg, 0);
    if (this.isAdustBg) this.fitBg();
  }

  removeDefaultBg() {
    if (!this.defaultBg) return;
    this.defaultBg.visible = false;
    this.defaultBg.removeFromParent();
  }

  /**
   * Shows the background picture that belongs to the clothes, if any of them has one. The picture is placed behind the
   * view's child at `index`, but never in front of the title bar.
   */
  setFemaleBg(clothingIds: readonly number[], index: number, top: unknown = 0) {
    const view = this.viewComponent;
    if (this._isDialog || !view || view.destroyed) return;
    const { boxBar } = this.controls;
    const frame = view.children.slice(0, index).find((part) => boxBar?.parent === part);
    const image = frame ? this.femaleBgIn(frame, frame.getChildIndex(boxBar!)) : this.femaleBgIn(view, index);
    image.left = image.right = 0;
    image.bottom = -ScreenAdapter.footH;
    image.top = typeof top === 'number' ? top : 0;
    image.skin = femaleBgPath(clothingIds);
  }

  setFemaleBgByDialog(clothingIds: readonly number[], index: number, container: Node | null) {
    if (!container || container.destroyed) return;
    const image = this.femaleBgIn(container, index);
    image.scale.set((container.width / stage.width) * FEMALE_BG_SCALE);
    image.skin = femaleBgPath(clothingIds);
    image.centerX = image.centerY = 0;
  }

  private femaleBgIn(container: Node, index: number) {
    if (!this.femaleBg) {
      // While the screen opens, its own background would be wrong. Paper hides it until the picture has loaded.
      this.femaleBg = new Cover(this.defaultBg ? '' : DEFAULT_BG);
      // The picture must not keep taps from controls behind it.
      this.femaleBg.mouseEnabled = false;
      container.addChildAt(this.femaleBg, index);
    }
    return this.femaleBg;
  }

  // ---- badges

  /**
   * Returns the name of the screen's badge (red dot), such as "RP_20". `preRPPath()` returns the badge's whole path.
   */
  rpPath() {
    return RPPathMgr.fnId(this.needFnId());
  }

  /**
   * Returns the path of the screen's badge in the tree of badges (red dots), such as "RP_10.RP_20". See `RPPathMgr`.
   */
  preRPPath() {
    return RPPathMgr.prePath(this.needFnId());
  }

  private needFnId() {
    if (!this.isSetFnId()) throwErr(`${this.mediatorName} has no feature id`);
    return this.fnId;
  }
}

/**
 * Some callers pass only the name of the previous screen as the argument. Returns undefined for such a name and for
 * null. Returns other values unchanged.
 */
const unlessOrigin = (value: unknown) =>
  value === null || (typeof value === 'string' && ViewMgr.it.isRegistered(value)) ? undefined : value;

const isPlain = (value: any): value is Record<string, unknown> =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype);

/** Returns true if the arguments are empty, apart from the name of the screen from which the player comes. */
const saysNothing = (args: unknown): boolean =>
  isPlain(args) ? Object.values(args).every(saysNothing) : unlessOrigin(args) === undefined;

/** Compares arguments by their content, because callers create new arrays and objects for each call. */
function isAlike(a: any, b: any): boolean {
  if (unlessOrigin(a) === unlessOrigin(b)) return true;
  if (!isPlain(a) || !isPlain(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  return [...new Set([...Object.keys(a), ...Object.keys(b)])].every((key) => isAlike(a[key], b[key]));
}

/** Runs one step of closing a screen. If it throws an error, only logs the error, so that the next steps still run. */
export function lastWords(closing: Mediator, step: () => unknown) {
  try {
    step();
  } catch (error) {
    LwLog.error(`error while ${closing.getMediatorName()} closes`, error);
  }
}

/** Moves controls down by this height, for example below the notch. Another call replaces the earlier height. */
export function moveDown(items: readonly (Node | null | undefined)[], height: number) {
  keepClear(items, 'top', height);
}

/** Distance by which each control has been moved away from the top or bottom edge. */
const moved = { top: new WeakMap<Node, number>(), bottom: new WeakMap<Node, number>() };

function keepClear(items: readonly (Node | null | undefined)[], edge: 'top' | 'bottom', height: number) {
  for (const item of items) {
    const more = item ? height - (moved[edge].get(item) ?? 0) : 0;
    if (!item || !more) continue;
    item[edge] = (item[edge] ?? 0) + more;
    moved[edge].set(item, height);
  }
}

/** Returns the path of the background picture that belongs to the clothes, or '' if no garment has one. */
export function femaleBgPath(clothingIds: readonly number[]) {
  const background = clothingIds.map((id) => ClothingRefMgr.it.getClothingRefById(id)?.bg).find(Boolean);
  return background ? `ui/bg/${background}.jpg` : '';
}

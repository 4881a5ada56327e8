/** The base of every screen and dialog: arguments, dialog mode, opening and closing, safe areas, guide targets. */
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
import type { ScreenFor, ScreenOpening } from './screenArgs';
import { screenSettings } from './screenSettings';
import { newDefaultBg, ViewMgr } from './ViewMgr';

export enum EBehaviorResult {
  OpenView = 'open_view',
  CloseView = 'close_view',
}

/** Arguments that may name a screen to open once this one is in. */
interface FollowedArgs {
  pushView?: ScreenOpening;
}

/** Controls that the base looks for by name in every view. */
interface CommonControls {
  btnClose?: Node;
  btnBack?: Node;
  imgBg?: Image;
  titleName?: Label;
  lbTitle?: Label;
  /** The page frame's bar, and what stands below it. */
  boxBar?: Node;
  boxPage?: Node;
}

const TITLE_LIMIT = 160;
const WIDE_TITLE_LIMIT = 520;
const TITLE_SIZE = 40;
const FEMALE_BG_SCALE = 1.54;

let openings = 1;
let views = 0;

export abstract class BaseMediator<View extends Node = Node> extends Mediator<View> {
  /** The unique name of the screen. */
  static readonly NAME: string;
  /** The function id of the feature the screen belongs to. */
  static readonly fnId?: number;

  /** Its class: `init` builds it, and makes a dialog of a screen whose layout is one. */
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
  /** True from the start of the opening tween until the closing one starts. */
  isPush = false;
  /** The opening tween has ended, or there was none. */
  isTweenComplete = false;
  /** What plays while nothing above has music of its own; null is silence. */
  music?: { id: eBackgroundMusic; loop: boolean } | null;
  /** Stands as a page in another screen, not on the stack. */
  isPage = false;

  protected _args: any = null;
  protected _isDialog = false;
  protected _isEnableEffect = false;
  protected _isCloseOnSide = false;
  /** Announces its opening and closing to everybody. */
  protected _isEventSwitch = false;
  protected _atlasNames: string[] | null = null;
  protected _isClose = false;
  /** What it was asked for with last, as it came. */
  private askedWith: unknown;
  private openTime = clock.now();
  private stayTime = -1;
  private guideIds: number[] = [];
  private defaultBg: Image | null = null;
  private femaleBg: Image | null = null;
  /** What was tapped for it to open, or to open again. */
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

  // ---- hooks, in the order in which they run

  /** The arguments are in place. Who has more to say of its view, or another `toDialog`, says it after `super.init()`. */
  init() {
    const view = new this.layout();
    if (view instanceof Dialog) this.toDialog();
    this.setViewComponent(view);
  }

  /** Sees the arguments first, at every opening. */
  dealArgs(args: any): any {
    return args;
  }

  /** Builds the screen. */
  onInitUI() {}

  /** More room for a mini-game host's own controls. */
  fitSpePos() {}

  /** Names the controls that the guide may point at, whenever the screen shows. */
  collectGuideNode() {}

  /** The screen was asked for again while it was open; the new arguments are in place. Without this it begins anew for others. */
  onReopen() {}

  /** Asked for again without arguments it begins anew, too: nothing is something else than what it shows. */
  readonly opensAnew: boolean = false;

  /** Whether these arguments ask for no more than what it shows already: then it stays as it is. */
  shows(args: any): boolean {
    return isAlike(this.askedWith, args);
  }

  /** Asked for again with something else that it would not hear of. */
  mustBeginAnew(args: unknown) {
    return this.opensAnew || !(this.hearsReopen || saysNothing(args) || this.shows(args));
  }

  /** One that stays as it is, as it `shows` what is asked for, goes on with what it was opened for. */
  takesUp(args: unknown) {
    return this.hearsReopen || saysNothing(args) || isAlike(this.askedWith, args);
  }

  /** A full screen that reaches past the page's sides on wide screens, too; others are cut there. */
  readonly fillsScreen: boolean = false;

  /** It tells news of its own: what comes while it is open waits for its turn, and takes nothing from it. */
  readonly linesUp: boolean = false;

  bringLater(args: unknown) {
    DialogViewManager.ins().push(this.mediatorName as ScreenFor<unknown>, args);
  }

  /** What lay above has closed: something may have changed there. */
  onFront() {
    this.drawAnew();
  }

  /** Whether the screen can take new arguments as it stands. */
  get hearsReopen() {
    return this.onReopen !== BaseMediator.prototype.onReopen;
  }

  getLayerType(): ELayerType {
    return ELayerType.UI;
  }

  getCloseBtn(): Node | undefined {
    return this.controls.btnClose;
  }

  /** The buttons by which a player leaves. */
  get waysOut(): Node[] {
    return [this.getCloseBtn(), this.controls.btnBack].filter((button) => button !== undefined);
  }

  onBtnClose(event?: PointerEvent) {
    if (event) {
      const body = { target: event.currentTarget, mediatorName: this.mediatorName };
      this.sendNotification(MGNotifyName.SEND_BE_CLOSE_CMD, body);
    }
    this.destroy();
  }

  /** The first step of removal; the view still stands. */
  onClose() {
    timer.clear(this, this.destroy);
  }

  /** The last step of removal; view and arguments are gone. */
  finalClose() {}

  addDyResImg(path: string) {
    return path;
  }

  // ---- what a screen calls

  toDialog(effect = true, closeOnSide = true) {
    this._isDialog = true;
    this._isEnableEffect = effect;
    this._isCloseOnSide = closeOnSide;
  }

  /** What it was opened with: `getArgs<'EmailDetailView'>()`. A page, or a base of several screens, says the type. */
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

  /** Null is silence. What lies below has its own again once this one closes. */
  setMusic(id: eBackgroundMusic | null, loop = true) {
    this.music = id && { id, loop };
    ViewMgr.it.playMusic();
  }

  /** Goes on with what its opener has asked her about: that comes of the tap there, not of the one that answers. */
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

  /** Closes the screen after a while; asked again, the wait starts over. */
  autoClose(ms = 1000) {
    timer.once(ms, this, this.destroy);
  }

  enableLock(locked: boolean) {
    ViewMgr.it.enableLock(locked);
  }

  setTitle(text: string, font?: string, color?: string) {
    const label = this.titleLabel();
    if (!label) {
      LwLog.warn(`${this.mediatorName} has no title to set`);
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

  /** A component of a node, by its class. */
  getScript<T>(node: Node, type: new (...args: any[]) => T): T | undefined {
    const script = (node as { getComponent?: (type: unknown) => T | undefined } | null)?.getComponent?.(type);
    if (!script) LwLog.warn(`${this.mediatorName}: no ${type.name} on ${node?.$varName ?? 'a missing node'}`);
    return script;
  }

  // ---- registration and removal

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

  /** Tells the behaviour log that the screen opened or closed; activities say which one it shows. */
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

  /** What else the behaviour log shall know of the screen. */
  protected logDetails(_activityId?: string): object | undefined {
    return undefined;
  }

  // ---- visibility and guide targets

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

  setGuideUI(uid: number, target: GuideTarget, flag = false) {
    if (!this.guideIds.includes(uid)) this.guideIds.push(uid);
    // Targets stay registered when the screen closes; nothing is looked for in it any more.
    const { view } = this;
    const find = typeof target === 'function' ? (...step: any[]) => (view?.destroyed ? null : target(...step)) : target;
    GuideUIMgr.it.set(uid, find, flag);
  }

  removeGuideUI(uid: number, flag = false) {
    if (!this.guideIds.includes(uid)) return;
    this.guideIds = this.guideIds.filter((other) => other !== uid);
    GuideUIMgr.it.remove(uid, flag);
  }

  /** Tells the guide of this screen's targets, or with a false flag takes them back. */
  dealGuideUI(flag: boolean) {
    if (flag || !this.guideIds.length) {
      GuideUIMgr.it.sendEvent(this.guideIds, flag);
      return;
    }
    GuideUIMgr.it.removeList(this.guideIds);
    this.guideIds = [];
  }

  // ---- tweens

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
    const update = () => this.fadeMask(1);
    const grown = { alpha: 1, scaleX: 1, scaleY: 1 };
    Tween.to(view, grown, this.dialogEffectDuration, { ...options, update, ease: 'backOut' });
  }

  addPopTween(complete: () => void) {
    const view: Node = this.view;
    this.isPush = false;
    Tween.clearAll(view);
    if (!this._isDialog) {
      Tween.to(view, { alpha: 0 }, this.dialogEffectDuration, { complete });
      return;
    }
    const update = () => this.fadeMask(0);
    const shrunk = { alpha: 0, scaleX: this.dialogEffectScale, scaleY: this.dialogEffectScale };
    Tween.to(view, shrunk, this.dialogEffectDuration, { complete, update, ease: 'strongOut' });
  }

  /** Stops the running tween where it stands; its end never comes. */
  removeTween() {
    if (this._isEnableEffect && this.viewComponent) Tween.clearAll(this.viewComponent);
  }

  private onPushed() {
    this.isTweenComplete = true;
    const next = (this._args as FollowedArgs | null)?.pushView;
    if (next?.view) ViewMgr.it.pushByName(next.view, next.args);
  }

  /** The mask comes and goes with the only dialog. */
  private fadeMask(othersFrom: number) {
    if (ViewMgr.it.getDialogCount() > othersFrom) return ViewMgr.it.setMaskAlpha(1);
    const { dialogEffectScale } = this;
    const alpha = (this.view.scaleX - dialogEffectScale) / (1 - dialogEffectScale);
    ViewMgr.it.setMaskAlpha(Math.min(1, Math.max(0, alpha)));
  }

  // ---- fitting

  /** Moves what the device's own signs would cover; again when they change. */
  fitSafeArea() {
    const { topHeight, controlButtonHeight, bottomHeight } = screenSettings;
    // A page stands in a frame that keeps clear already.
    const { boxBar, boxPage }: CommonControls = this.isPage ? {} : this.controls;
    moveDown([boxBar, boxPage, ...this.fitItemsTopHeight], topHeight);
    moveDown(this.fitItemsCtrlBtnHeight, controlButtonHeight);
    moveDown(this.fitItemsBoth, topHeight + controlButtonHeight);
    keepClear([boxPage, ...this.fitItemsBottomHeight], 'bottom', bottomHeight);
    if (Global.appType === PlatformType.WX) this.fitSpePos();
  }

  /** Shrinks a long title until it fits. */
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

  /** Gives the view's background a picture; a full screen's covers the whole page. */
  setBg(skin?: string) {
    const { imgBg } = this.controls;
    if (!imgBg || imgBg.destroyed) return;
    if (skin) imgBg.skin = skin;
    if (this._isDialog) return;
    this.fitBg();
    // Its size is known only once it is in.
    imgBg.on(NodeEvent.Loaded, this, this.fitBg);
  }

  private fitBg() {
    const { imgBg } = this.controls;
    if (!imgBg || imgBg.destroyed) return;
    ScreenAdapter.adjustBigMap(imgBg);
    // Painting under what covers it costs as much as the page itself.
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

  /** Puts the background of the first garment that has one behind a full screen: of a page's frame only the bar stays before it. */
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
      this.femaleBg = new Cover();
      // Nobody taps it, and what lies behind it may be waiting for taps.
      this.femaleBg.mouseEnabled = false;
      container.addChildAt(this.femaleBg, index);
    }
    return this.femaleBg;
  }

  // ---- badges

  /** The badge segment of the screen's function. */
  rpPath() {
    return RPPathMgr.fnId(this.needFnId());
  }

  /** The whole badge path down to the screen's function. */
  preRPPath() {
    return RPPathMgr.prePath(this.needFnId());
  }

  private needFnId() {
    if (!this.isSetFnId()) throwErr(`${this.mediatorName} has no function id`);
    return this.fnId;
  }
}

/** Which screen she comes from changes nothing about what she asks for. */
const unlessOrigin = (value: unknown) =>
  value === null || (typeof value === 'string' && ViewMgr.it.isRegistered(value)) ? undefined : value;

const isPlain = (value: any): value is Record<string, unknown> =>
  Array.isArray(value) || (!!value && Object.getPrototypeOf(value) === Object.prototype);

/** She only calls for the screen. */
const saysNothing = (args: unknown): boolean =>
  isPlain(args) ? Object.values(args).every(saysNothing) : unlessOrigin(args) === undefined;

/** Plain arguments are made anew each time. */
function isAlike(a: any, b: any): boolean {
  if (unlessOrigin(a) === unlessOrigin(b)) return true;
  if (!isPlain(a) || !isPlain(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  return [...new Set([...Object.keys(a), ...Object.keys(b)])].every((key) => isAlike(a[key], b[key]));
}

/** What fails while a screen or a page closes must not keep it on the stage. */
export function lastWords(closing: Mediator, step: () => unknown) {
  try {
    step();
  } catch (error) {
    LwLog.error(`closing ${closing.getMediatorName()}`, error);
  }
}

/** Leaves room above controls that hang from the upper edge. */
export function moveDown(items: readonly (Node | null | undefined)[], height: number) {
  keepClear(items, 'top', height);
}

/** How far each control was moved from an edge: another height takes the place of the last. */
const moved = { top: new WeakMap<Node, number>(), bottom: new WeakMap<Node, number>() };

function keepClear(items: readonly (Node | null | undefined)[], edge: 'top' | 'bottom', height: number) {
  for (const item of items) {
    const more = item ? height - (moved[edge].get(item) ?? 0) : 0;
    if (!item || !more) continue;
    item[edge] = (item[edge] ?? 0) + more;
    moved[edge].set(item, height);
  }
}

/** The background that a look brings along: that of its first garment with one. */
export function femaleBgPath(clothingIds: readonly number[]) {
  const background = clothingIds.map((id) => ClothingRefMgr.it.getClothingRefById(id)?.bg).find(Boolean);
  return background ? `ui/bg/${background}.jpg` : '';
}

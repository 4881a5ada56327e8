/** The base of a page inside a tabbed screen. */
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { Image, type Node, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { Mediator } from '../../../framework/Mediator';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import { type GuideTarget, GuideUIMgr } from '../../guide/GuideUIMgr';
import { EBehaviorResult, lastWords, moveDown } from './BaseMediator';
import type { BaseTabMediator } from './BaseTabMediator';
import { screenSettings } from './screenSettings';
import { ViewMgr } from './ViewMgr';

export abstract class BaseSubMediator<View extends Node = Node> extends Mediator<View> {
  static readonly NAME: string;

  /** Its class, which `init` builds. */
  abstract readonly layout: new () => View;

  /** The screen this page stands in. */
  owner!: BaseTabMediator;
  fitItemsTopHeight: (Node | null | undefined)[] = [];
  protected _args: any = null;
  private enteredAt = 0;
  private scenery: Node | null = null;
  private hasScenery = false;

  get view(): View {
    return this.viewComponent as View;
  }

  get ui(): View {
    return this.view;
  }

  get topHeight() {
    return screenSettings.topHeight;
  }

  set args(args: unknown) {
    this._args = args ?? null;
  }

  getArgs<T = any>(): T {
    return this._args;
  }

  init() {
    this.setViewComponent(new this.layout());
  }

  onInitUI() {}
  onClose() {}
  collectGuideNode() {}

  /** The page became the current one. */
  byTabChanged(_args?: any) {}

  /** The page is about to be left. */
  byBeforeTabChanged(_args?: any) {}

  setTitle(text: string) {
    this.owner.setTitle(text);
  }

  /** The page comes or goes: with its tab, and with the screen it stands in when another covers that. */
  setVisible(visible: boolean) {
    if (!this.viewComponent) return;
    this.viewComponent.visible = visible;
    if (visible) this.getAssets();
    else this.clearAssets();
    if (visible) this.collectGuideNode();
  }

  /** Names the box of large pictures that are held only while the page shows; `setBgSkin` sets them. */
  initAssets(box: Node) {
    this.scenery = box;
    this.getAssets();
  }

  getAssets() {
    if (!this.scenery || this.hasScenery) return;
    this.hasScenery = true;
    this.setBgSkin();
  }

  clearAssets() {
    if (!this.scenery || !this.hasScenery) return;
    this.hasScenery = false;
    for (const picture of this.scenery.children) {
      AutoAssetMgr.it.removeAssetByGid(picture.$_GID);
      if (picture instanceof Image) picture.skin = '';
    }
  }

  /** Sets the pictures of the box that `initAssets` named, each time the page comes. */
  setBgSkin() {}

  setGuideUI(uid: number, target: GuideTarget, flag = false) {
    GuideUIMgr.it.set(uid, target, flag);
  }

  /** Tells the behaviour log that the page was entered or left; activities say which one it shows. */
  logEvent(entered: boolean, activityId?: string) {
    const now = Date.now();
    this.sendNotification(MGNotifyName.SEND_BE_OPEN_CMD, {
      isOpen: entered ? EBehaviorResult.OpenView : EBehaviorResult.CloseView,
      mediatorName: this.mediatorName,
      logGUId: this.owner.logGUId,
      nameList: ViewMgr.it.getNameList(),
      logStayTime: entered ? now : now - this.enteredAt,
      ext: this.logDetails(activityId),
    });
    if (entered) this.enteredAt = now;
  }

  /** What else the behaviour log shall know of the page. */
  protected logDetails(_activityId?: string): object | undefined {
    return undefined;
  }

  override onRegister() {
    this.onInitUI();
    moveDown(this.fitItemsTopHeight, this.topHeight);
  }

  override onRemove() {
    lastWords(this, () => this.onClose());
    if (this.viewComponent) Tween.clearAll(this.viewComponent);
    this.viewComponent?.destroy();
    timer.clearAll(this);
    EventCenter.ED.offAllCaller(this);
  }
}

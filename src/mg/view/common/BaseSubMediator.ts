/** Base class of the tab pages in a `BaseTabMediator` screen. */
import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { Image, type Node, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { Mediator } from '../../../framework/Mediator';
import { AutoAssetMgr } from '../../../runtime/assets/AutoAssetMgr';
import type { GuideTarget } from '../../guide/GuideUIMgr';
import { EBehaviorResult, lastWords, moveDown } from './BaseMediator';
import type { BaseTabMediator } from './BaseTabMediator';
import { viewOf } from './layoutsAhead';
import { screenSettings } from './screenSettings';
import { ViewMgr } from './ViewMgr';

export abstract class BaseSubMediator<View extends Node = Node> extends Mediator<View> {
  static readonly NAME: string;

  /** Class of the page's view, generated from the layout. */
  abstract readonly layout: new () => View;

  /** Screen that contains this page. */
  owner!: BaseTabMediator;
  fitItemsTopHeight: (Node | null | undefined)[] = [];
  protected _args: any = null;
  private enteredAt = 0;
  /** Box with large pictures that stay in memory only while the page is visible. */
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
    this.setViewComponent(viewOf(this.layout));
  }

  onInitUI() {}
  onClose() {}
  collectGuideNode() {}

  /** Runs when the player has opened the page's tab. */
  byTabChanged(_args?: any) {}

  /** Runs before the player leaves the page for another tab. */
  byBeforeTabChanged(_args?: any) {}

  setTitle(text: string) {
    this.owner.setTitle(text);
  }

  /**
   * Shows or hides the page. Runs when the player changes the tab, and when another screen covers the page or closes
   * again.
   */
  setVisible(visible: boolean) {
    if (!this.viewComponent) return;
    this.viewComponent.visible = visible;
    if (visible) this.getAssets();
    else this.clearAssets();
    if (visible) this.collectGuideNode();
  }

  /**
   * Registers a box with large pictures that stay in memory only while the page is visible. `setBgSkin` sets the
   * pictures.
   */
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

  /** Sets the pictures in the box that was passed to `initAssets`. Runs each time the page becomes visible. */
  setBgSkin() {}

  setGuideUI(uid: number, target: GuideTarget, flag = false) {
    this.owner.setGuideUI(uid, target, flag);
  }

  /**
   * Logs that the player has opened or left the page. For a timed activity, the log entry also contains the activity.
   */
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

  /** Override this to log more details when the player opens or leaves the page, such as the id of its activity. */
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

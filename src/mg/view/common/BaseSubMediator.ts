/** The base of a page inside a tabbed screen. */

import { MGNotifyName } from '../../../core/defs/MGNotifyName';
import { type Node, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { Mediator } from '../../../framework/Mediator';
import { type GuideTarget, GuideUIMgr } from '../../guide/GuideUIMgr';
import { EBehaviorResult, lastWords, moveDown } from './BaseMediator';
import type { BaseTabMediator } from './BaseTabMediator';
import { screenSettings } from './screenSettings';
import { ViewMgr } from './ViewMgr';

export abstract class BaseSubMediator<View extends Node = Node> extends Mediator<View> {
  static readonly NAME: string;

  /** The screen this page stands in. */
  owner!: BaseTabMediator;
  fitItemsTopHeight: (Node | null | undefined)[] = [];
  protected _args: any = null;
  private enteredAt = 0;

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

  /** Sets the view. */
  abstract init(): void;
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

  setVisible(visible: boolean) {
    if (!this.viewComponent) return;
    this.viewComponent.visible = visible;
    if (visible) this.collectGuideNode();
  }

  setGuideUI(uid: number, target: GuideTarget, flag = false) {
    GuideUIMgr.it.set(uid, target, flag);
  }

  /** Tells the behaviour log that the page was entered or left. */
  logEvent(entered: boolean) {
    const now = Date.now();
    this.sendNotification(MGNotifyName.SEND_BE_OPEN_CMD, {
      isOpen: entered ? EBehaviorResult.OpenView : EBehaviorResult.CloseView,
      mediatorName: this.mediatorName,
      logGUId: this.owner.logGUId,
      nameList: ViewMgr.it.getNameList(),
      logStayTime: entered ? now : now - this.enteredAt,
    });
    if (entered) this.enteredAt = now;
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

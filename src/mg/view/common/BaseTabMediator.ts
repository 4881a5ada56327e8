/** The base of a screen whose tabs are pages of their own, each made at its first use. */
import { Handler, type Node, type Tab } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { attempt } from '../../../framework/attempt';
import { BaseMediator, lastWords } from './BaseMediator';
import type { BaseSubMediator } from './BaseSubMediator';
import { TabArgs } from './TabArgs';

export interface SubClass {
  new (name: string): BaseSubMediator<any>;
  readonly NAME: string;
}

interface TabbedControls {
  tab?: Tab;
  /** Where the pages stand; without it, in the view itself, below its other controls. */
  boxSub?: Node;
}

export abstract class BaseTabMediator<View extends Node = Node> extends BaseMediator<View> {
  protected _tabArgs = new TabArgs();
  protected _selectedIndex = -1;
  /** The tabs depend on an answer of the server: the screen calls `initTabs` once it is in. */
  protected _isTabsLater = false;
  private subs: (BaseSubMediator | undefined)[] = [];

  get tab(): Tab | undefined {
    return (this.viewComponent as TabbedControls | null)?.tab;
  }

  /** The page classes, one for each tab. */
  abstract getSubNameList(): (SubClass | null)[];

  /** Builds the tab buttons, where the scene has not. */
  addTabItems() {}

  /** False keeps the tab from opening. */
  isTabOpen(_index: number) {
    return true;
  }

  getSubArgs(_index: number): unknown {
    return this._tabArgs.subArgs;
  }

  /** Another tab is shown: the one before (-1 at first) and the one now. */
  onTabChanged(_previous: number, _index: number) {}

  override dealArgs(args: any) {
    this._tabArgs = args instanceof TabArgs ? args : new TabArgs();
    return args;
  }

  /** Binds the tabs' badges to their paths, or lets go of them. */
  setTabRedPoint(_on: boolean) {}

  override onRegister() {
    if (this._isTabsLater) return super.onRegister();
    this.buildTabs();
    super.onRegister();
    // Unless the screen has chosen one while it was built.
    if (this._selectedIndex < 0) this.changeTab(this._tabArgs.tabIndex);
    this.setTabRedPoint(true);
  }

  /** Builds tabs and pages anew from what the screen now knows, and opens one. */
  initTabs(index = this._tabArgs.tabIndex) {
    this.setTabRedPoint(false);
    this.removeAllSub();
    this.buildTabs();
    this.changeTab(index);
    this.setTabRedPoint(true);
  }

  private buildTabs() {
    this.addTabItems();
    const { tab } = this;
    if (!tab) return;
    tab.selectHandler = Handler.build(this, this.onTabSelected);
    // A single one tells nothing.
    tab.visible = tab.items.length !== 1;
  }

  /** The page that shows hears of it too when the screen is covered, and when it is seen again. */
  override setVisible(visible: boolean) {
    super.setVisible(visible);
    this.getSubMediator(this._selectedIndex)?.setVisible(visible);
  }

  override onReopen() {
    if (this._args instanceof TabArgs) this.changeTab(this._tabArgs.tabIndex);
  }

  override onRemove() {
    lastWords(this, () => this.setTabRedPoint(false));
    this.removeAllSub();
    super.onRemove();
  }

  /** Shows a tab's page; a tab that may not open leaves everything as it is. */
  changeTab(index: number, _from?: unknown) {
    const previous = this._selectedIndex;
    if (!this.isTabOpen(index)) {
      this.markTab(previous);
      return;
    }
    if (previous !== index) this.leave(previous);
    this._selectedIndex = index;
    this.markTab(index);
    const sub = this.getSubMediator(index) ?? this.makeSub(index);
    // What stumbles over its data costs its own part of the screen.
    attempt(() => sub?.setVisible(true));
    if (previous !== index) {
      sub?.logEvent(true);
      attempt(() => this.onTabChanged(previous, index));
    }
    attempt(() => sub?.byTabChanged(this.getSubArgs(index)));
  }

  getSubMediator<T extends BaseSubMediator = BaseSubMediator>(index: number): T | undefined {
    return this.subs[index] as T | undefined;
  }

  removeAllSub() {
    const subs = this.subs;
    this.getSubMediator(this._selectedIndex)?.logEvent(false);
    this.subs = [];
    for (const sub of subs) if (sub) AppFacade.it.removeMediator(sub.getMediatorName());
    this._selectedIndex = -1;
  }

  private leave(index: number) {
    const sub = this.getSubMediator(index);
    if (!sub) return;
    sub.byBeforeTabChanged();
    sub.logEvent(false);
    sub.setVisible(false);
  }

  private makeSub(index: number) {
    const type = this.getSubNameList()[index];
    if (!type) return undefined;
    // The same page may serve several tabs, or stand in another open screen too.
    const isTaken = AppFacade.it.hasMediator(type.NAME);
    const sub = new type(isTaken ? `${type.NAME}_${this.uiId}_${index}` : type.NAME);
    sub.owner = this as unknown as BaseTabMediator;
    sub.args = this.getSubArgs(index);
    sub.init();
    const page = sub.getViewComponent();
    const { boxSub } = this.viewComponent as TabbedControls;
    if (page) (boxSub ?? this.view).addChildAt(page, boxSub ? boxSub.children.length : this.firstFreeIndex());
    this.subs[index] = sub;
    attempt(() => AppFacade.it.registerMediator(sub));
    return sub;
  }

  /** Above the background pictures. */
  private firstFreeIndex() {
    const { imgBg } = this.viewComponent as { imgBg?: Node };
    return imgBg?.parent === this.view ? this.view.children.indexOf(imgBg) + 1 : 0;
  }

  private onTabSelected(index: number) {
    if (index !== this._selectedIndex) this.changeTab(index);
  }

  private markTab(index: number) {
    if (this.tab && this.tab.selectedIndex !== index) this.tab.selectedIndex = index;
  }
}

/** Base class of screens with tabs. Each tab has its own page, which is built when the tab is first opened. */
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
  /** Box for the pages. Without it, pages are added directly to the view, behind its other controls. */
  boxSub?: Node;
}

export abstract class BaseTabMediator<View extends Node = Node> extends BaseMediator<View> {
  protected _tabArgs = new TabArgs();
  protected _selectedIndex = -1;
  /** True if the tabs depend on an answer of the server. The screen then calls `initTabs` when the answer arrives. */
  protected _isTabsLater = false;
  private subs: (BaseSubMediator | undefined)[] = [];

  get tab(): Tab | undefined {
    return (this.viewComponent as TabbedControls | null)?.tab;
  }

  /** Returns the page class of each tab, or null for tabs without a page. */
  abstract getSubNameList(): (SubClass | null)[];

  /** Override this to add the tab buttons if the layout doesn't contain them. */
  addTabItems() {}

  /** Override this to lock tabs: return false for a tab that can't be opened. */
  isTabOpen(_index: number) {
    return true;
  }

  getSubArgs(_index: number): unknown {
    return this._tabArgs.subArgs;
  }

  /** Runs when another tab has been opened. The previous index is -1 the first time. */
  onTabChanged(_previous: number, _index: number) {}

  override dealArgs(args: any) {
    this._tabArgs = args instanceof TabArgs ? args : new TabArgs();
    return args;
  }

  /** Override this to connect the tab buttons with their badges, or to disconnect them if `_on` is false. */
  setTabRedPoint(_on: boolean) {}

  override onRegister() {
    if (this._isTabsLater) return super.onRegister();
    this.buildTabs();
    super.onRegister();
    // `onInitUI` may have opened a tab already.
    if (this._selectedIndex < 0) this.changeTab(this._tabArgs.tabIndex);
    this.setTabRedPoint(true);
  }

  /** Builds all tabs and pages again from current data, and opens one of them. */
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
    // A single tab button is hidden, because there is nothing to choose.
    tab.visible = tab.items.length !== 1;
  }

  /** Also shows or hides the open page, because hidden pages free the memory of their large pictures. */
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

  /** Opens a tab. If the tab is locked, the current one stays open. */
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
    // If a page fails because of its data, the rest of the screen must still work.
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
    // The name may be taken, because several tabs or screens can use the same page class.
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

  /** Returns the position for new pages among the view's children: directly in front of the background picture. */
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

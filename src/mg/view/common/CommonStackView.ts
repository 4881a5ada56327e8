/** Shows whole screens as pages inside another screen, one at a time. */
import { type Callback, Node, runCallback } from '../../../engine';
import type { BaseMediator } from './BaseMediator';
import { Ear } from './Ear';
import type { ScreenClass } from './ViewMgr';

interface Page {
  view: ScreenClass<any>;
  name?: string;
  args: unknown;
  screen?: BaseMediator;
  ear?: Ear;
}

export class CommonStackView extends Node {
  selectedIndex = -1;
  private pages: Page[] = [];

  constructor() {
    super();
    this.left = this.right = this.top = this.bottom = 0;
  }

  /** Adds a page. It is built when it is first shown. */
  addViewClsAndData(view: ScreenClass<any>, name?: string, args?: unknown) {
    this.pages.push({ view, name, args });
  }

  /** Sets the arguments with which a page is shown the next time. */
  setParams(index: number, args: unknown) {
    const page = this.pages[index];
    if (!page) return;
    page.args = args;
    if (page.screen) page.screen.args = args;
  }

  /** Shows a page. If it is shown for the first time, builds it. Otherwise, calls its `onReopen`. */
  changeTab(index: number, after?: Callback | null) {
    const previous = this.getModule(this.selectedIndex);
    const page = this.pages[index];
    this.selectedIndex = index;
    if (previous !== page?.screen) previous?.setVisible(false);
    if (page?.screen) {
      page.screen.setVisible(true);
      page.screen.onReopen();
    } else if (page) {
      this.build(page);
    }
    runCallback(after);
  }

  getModule<T extends BaseMediator = BaseMediator>(index: number): T | undefined {
    return this.pages[index]?.screen as T | undefined;
  }

  getViewClsLength() {
    return this.pages.length;
  }

  /** Closes and removes all pages. New ones can be added afterwards. */
  close() {
    const { pages } = this;
    this.pages = [];
    this.selectedIndex = -1;
    for (const { ear } of pages) ear?.close();
  }

  private build(page: Page) {
    const screen: BaseMediator = new page.view(page.name || page.view.NAME);
    screen.isPage = true;
    screen.isAdustBg = false;
    screen.args = page.args;
    screen.init();
    const view = screen.getViewComponent();
    if (view) this.addChild(view);
    const ear = new Ear(screen);
    Object.assign(page, { screen, ear });
    try {
      ear.open();
    } catch (error) {
      page.screen = undefined;
      throw error;
    }
    screen.isTweenComplete = true;
  }

  /** The outer screen may have closed without calling `close`. */
  protected override onDestroy() {
    this.close();
  }
}

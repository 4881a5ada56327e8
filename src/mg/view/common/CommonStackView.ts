/** Holds whole screens as pages in a box of another screen, and shows one at a time. */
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

  /** Appends a page. */
  addViewClsAndData(view: ScreenClass<any>, name?: string, args?: unknown) {
    this.pages.push({ view, name, args });
  }

  /** What the page finds when it is next shown. */
  setParams(index: number, args: unknown) {
    const page = this.pages[index];
    if (!page) return;
    page.args = args;
    if (page.screen) page.screen.args = args;
  }

  /** Builds a page at its first use; later it comes back as it was left, and hears `onReopen`. */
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

  /** Closes all pages and forgets them; others may follow. */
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

  /** Its owner may have gone without a word. */
  protected override onDestroy() {
    this.close();
  }
}

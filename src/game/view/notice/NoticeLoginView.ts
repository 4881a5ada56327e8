/** Screen with the operator's notices before the login. Each page has a tab. */
import { Handler, type List, NodeEvent, type PointerEvent, timer } from '../../../engine';
import { host } from '../../../framework/host';
import { NoticeLoginViewUI } from '../../../gen/ui/ui/notice/NoticeLoginViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { NoticePage, NoticeVO } from '../../../model/notice/NoticeVO';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { NoticeTabItem } from './item/NoticeTabItem';
import { NoticePages } from './NoticePages';
import { hidePicture } from './showPicture';

/**
 * Stacks all notice pages in one scrolling panel and keeps a row of tabs in step with it. Opening
 * or reopening the screen builds a new `NoticePages` from the screen's arguments, which reports
 * its height back so that the screen can be resized. A tap on a tab scrolls the panel to that
 * page, and scrolling the panel selects the tab of the page in sight. Both ways meet in `choose`,
 * which keeps the selected index in `current`.
 */
declare global {
  interface ScreenArgs {
    NoticeLoginView: NoticeVO;
  }
}

/** How many tabs fit side by side. */
const TABS_IN_SIGHT = 3;
const LOWEST_PAGE = 320;
const HIGHEST = 980;

export class NoticeLoginView extends BaseMediator<NoticeLoginViewUI> {
  static override readonly NAME = 'NoticeLoginView';
  override readonly layout = NoticeLoginViewUI;

  private pages!: NoticePages;
  private current = 0;

  override init() {
    super.init();
    this.toDialog(false);
  }

  override onInitUI() {
    const { list, panelHtml, btnQQGroup } = this.view;
    list.itemRender = NoticeTabItem;
    // The handlers are set before `showNotice` fills the list, so the first tabs are already drawn
    // by `renderTab`.
    list.renderHandler = Handler.build(this, this.renderTab);
    list.mouseHandler = Handler.build(this, this.onTabEvent);
    list.scrollBar.changeHandler = Handler.build(this, this.showArrows);
    panelHtml.vScrollBar.changeHandler = Handler.build(this, this.onScroll);
    btnQQGroup.visible = !!this.qqGroup;
    btnQQGroup.on(NodeEvent.Tap, this, this.joinQQGroup);
    // In the app, a link may have opened a web page beside the game. Any tap closes that web page.
    this.view.on(NodeEvent.Tap, this, () => host.nativeRuntime?.closeExternalLink?.());
    Object.assign(globalThis, { aaa: () => panelHtml.destroyed || panelHtml.refresh() });
    this.showNotice();
  }

  override onReopen() {
    // `NoticePages` only adds blocks to the panel, so without this the old pages would stay beside
    // the new ones.
    this.view.panelHtml.destroyChildren();
    this.showNotice();
  }

  override finalClose() {
    Reflect.deleteProperty(globalThis, 'aaa');
    // The picture lies on the top layer, not inside this screen, so it has to be closed
    // separately.
    hidePicture();
  }

  private showNotice() {
    const { list, panelHtml } = this.view;
    const { pages } = this.getArgs<'NoticeLoginView'>();
    // Reset before the list is filled, because `renderTab` compares each index with it.
    this.current = 0;
    // The constructor already calls `fit`, before `this.pages` is assigned, so `fit` must not use
    // `this.pages`.
    this.pages = new NoticePages(panelHtml, pages, (height) => this.fit(height));
    panelHtml.scrollTo();
    list.array = pages;
    this.showArrows();
  }

  /** Fits the height of the screen to its pages, within limits. */
  private fit(height: number) {
    const { view } = this;
    const edges = view.height - view.panelHtml.height;
    // The lower limit applies to the pages, the upper one to the whole screen. With edges of 200,
    // pages of 100 give 520, and pages of 2000 give 980.
    view.height = Math.min(HIGHEST, edges + Math.max(LOWEST_PAGE, height));
    ViewMgr.it.center();
  }

  // ---- tabs

  private renderTab(tab: NoticeTabItem, index: number) {
    const { title = '', subtitleFontSize }: NoticePage = this.view.list.array[index];
    tab.setVarNameAndTitle(`item${index}`, title);
    tab.select = index === this.current;
    // A missing size becomes NaN, for which the tab uses its default size.
    tab.setLabelSize(Number(subtitleFontSize));
  }

  private onTabEvent({ type }: PointerEvent, index: number) {
    if (type !== NodeEvent.Tap || index < 0) return;
    this.view.panelHtml.scrollTo(0, this.pages.topOf(index));
    // Comes after the scrolling, so the tapped tab wins over a tab that `onScroll` may have chosen
    // meanwhile.
    this.choose(index);
  }

  private choose(index: number) {
    this.current = index;
    const { list } = this.view;
    // Puts the chosen tab last of the three in sight: index 4 scrolls to tab 2, and indexes 0 to 2
    // scroll to the start.
    scrollToTab(list, Math.max(index - TABS_IN_SIGHT + 1, 0));
    list.refresh();
    this.showArrows();
  }

  private showArrows() {
    const { list, imgL, imgR } = this.view;
    const { value, max } = list.scrollBar;
    const areMany = list.length > TABS_IN_SIGHT;
    imgL.visible = areMany && value > 0;
    imgR.visible = areMany && value < max;
  }

  private onScroll() {
    timer.callLater(this.pages, this.pages.loadPictures);
    const { current } = this.pages;
    // Leaves the tab row alone while the same page stays in sight, so the player can scroll the
    // tabs freely.
    if (current !== this.current) this.choose(current);
  }

  // ---- QQ group for players

  private get qqGroup(): string {
    return GameConfig.gameConfig().channelJsonConfigs?.serviceQQGroup ?? '';
  }

  private joinQQGroup() {
    const config = JSON.stringify({ joinQQGroupAndroid: this.qqGroup });
    SdkPlatform.instance.sendMessageToPlatform({ type: 'addQQGroup', config });
  }
}

function scrollToTab(list: List, index: number) {
  const tab = list.cells[0];
  // One step is a tab plus its gap: with a width of 200 and a gap of 10, index 2 gives 420.
  // Without any cells there is nothing to measure, and the row stays put.
  if (tab) list.scrollBar.value = index * (tab.width + list.spaceX);
}

/**
 * Rewards screen (福利). It has a tab page for each kind of reward, such as the monthly sign-in and the weekend rewards.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { hearChoices } from '../../../core/util/listBinding';
import type { Node } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { WelfareDialogUI } from '../../../gen/ui/ui/welfare/WelfareDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CommonStackView } from '../../../mg/view/common/CommonStackView';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn2 } from '../common/item/CommonTagBtn2';
import { openPages, type WelfarePage } from './welfarePages';

/**
 * Builds a stack of page screens and a list of tabs from the same array, so that one index stands
 * for both the page and its tab. The array is made when the screen opens and again at midnight.
 * Taps on tabs, a reopening for a certain feature and each rebuild all lead to `show`, which
 * switches the page. Messages about claimed rewards only redraw the tabs.
 */
declare global {
  interface ScreenArgs {
    /** Feature whose tab page opens first. By default, this is a page with a reward to claim. */
    WelfareDialog: readonly [fnId?: number] | undefined;
  }
}

export class WelfareDialog extends BaseMediator<WelfareDialogUI> {
  static override readonly NAME = 'WelfareDialog';
  static override readonly fnId = eFnId.welfare;
  override readonly layout = WelfareDialogUI;

  protected override _isEventSwitch = true;
  private readonly stack = new CommonStackView();
  private pages: WelfarePage[] = [];

  override onInitUI() {
    const { boxSub, listTab } = this.view;
    boxSub.addChild(this.stack);
    listTab.itemRender = CommonTagBtn2;
    listTab.renderHandler = (tab: CommonTagBtn2, index: number) => this.drawTab(tab, this.pages[index], index);
    // Ignores a choice of the page that is already shown, so that it isn't set up a second time.
    hearChoices(listTab, (index) => index !== this.stack.selectedIndex && this.show(index));
    // Comes last, because it fills the list and shows a page, for which the stack and the tab
    // renderer must be in place.
    this.build();
  }

  /**
   * Moves a screen that is already open to the page that the new arguments ask for. Without a
   * matching page, the current one stays.
   */
  override onReopen() {
    const index = this.pages.findIndex(({ fnId }) => fnId === this.askedFnId);
    if (index >= 0) this.show(index);
  }

  override onClose() {
    this.stack.close();
    super.onClose();
  }

  /**
   * Feature that the opener asked for, or -1, which leads to no page, if it named none.
   */
  private get askedFnId() {
    return this.getArgs<'WelfareDialog'>()?.[0] ?? -1;
  }

  // ---- tab pages

  private build() {
    // The old pages go before the new ones are added, because the indexes of the stack must match
    // those of `pages`.
    this.stack.close();
    this.pages = openPages();
    for (const { screen } of this.pages) this.stack.addViewClsAndData(screen);
    const asked = this.pages.findIndex(({ fnId }) => fnId === this.askedFnId);
    const lit = this.pages.findIndex(({ fnId }) => RPMgr.isShow(RPPathMgr.prePath(fnId)));
    this.view.listTab.array = this.pages;
    // The requested page comes first, then the first page with a badge, then the first page of
    // all. For example, with `asked` -1 and `lit` 2 the third page opens; if both are -1,
    // `Math.max` gives 0. Without pages, nothing is shown.
    if (this.pages.length) this.show(asked >= 0 ? asked : Math.max(0, lit));
  }

  /**
   * Switches to the page at an index of `pages`, which must exist. The stack changes first,
   * because the steps after it fetch the new page from the stack and redraw the tabs by its
   * `selectedIndex`.
   */
  private show(index: number) {
    const { fnId, label } = this.pages[index];
    const { viewRes1, viewRes2, listTab } = this.view;
    this.stack.changeTab(index);
    leaveFrame(this.stack.getModule(index)?.getViewComponent());
    this.setTitle(label);
    viewRes1.dataSource = eItem.DIAMONDS;
    viewRes2.dataSource = fnId === eFnId.DynamicTreasure ? eItem.TREASURE : 0;
    listTab.refresh();
    listTab.scrollTo(index);
  }

  private drawTab(tab: CommonTagBtn2, { fnId, label }: WelfarePage, index: number) {
    tab.setVarNameAndData(`WelfareType${fnId}`, label, index === this.stack.selectedIndex);
    // Binds the badge on every draw, because after a rebuild the same tab can belong to another
    // feature.
    RPMgr.rebind(tab, RPPathMgr.prePath(fnId));
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    // Other hours change nothing here. The rebuild at midnight also chooses the page anew, so the
    // player may leave the page they were on.
    [CmdCode.HourRefreshBc]: (hour) => {
      if (Number(hour) === 0) this.build();
    },
    ...onAny(
      [
        CmdCode.DynamicTreasureInfo,
        CmdCode.DynamicTreasureDailyReward,
        CmdCode.MonthSignIn,
        CmdCode.GlobalTalentSignFor,
        CmdCode.DyLimitRewardActivityReward,
        CmdCode.SevenDaySign,
        CmdCode.WeekendRewardTake,
      ],
      () => this.view.listTab.refresh(),
    ),
  };
}

/** Hides the background and title bar of a tab page that can also open as a screen of its own. */
function leaveFrame(page: Node | null | undefined) {
  // The nodes are looked up by name, since pages have different layouts. A page without both
  // `boxBar` and `boxPage` stays as it is, while `imgBg` may be absent.
  const { imgBg, boxBar, boxPage } = (page ?? {}) as Partial<Record<'imgBg' | 'boxBar' | 'boxPage', Node>>;
  if (!boxBar || !boxPage) return;
  boxBar.visible = false;
  if (imgBg) imgBg.visible = false;
  // Moves the content up into the space of the hidden title bar.
  boxPage.top = 0;
}

/** Screen of the lantern fair (走马灯会), a timed activity with several tab pages, such as tasks and login rewards. */
import { CyclicityType } from '../../../core/defs/CyclicityType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { CyclicityMainViewUI } from '../../../gen/ui/ui/cyclicity/CyclicityMainViewUI';
import { BaseActivityTabMediator } from '../../../mg/view/common/BaseActivityTabMediator';
import type { SubClass } from '../../../mg/view/common/BaseTabMediator';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import type { TabArgs } from '../../../mg/view/common/TabArgs';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CyclicityActivityProxy } from '../../../model/cyclicity/CyclicityActivityProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { cyclicityActivityCtrl } from './cyclicityActivityCtrl';
import { CyclicityChargeView } from './sub/CyclicityChargeView';
import { CyclicityCollectView } from './sub/CyclicityCollectView';
import { CyclicityInvestmentView } from './sub/CyclicityInvestmentView';
import { CyclicityLoginView } from './sub/CyclicityLoginView';
import { CyclicityTaskView } from './sub/CyclicityTaskView';

/**
 * Shows the pages of the running activity as tabs, but builds the tabs only after the player's
 * progress has loaded. `load` first picks the pages into `shown`, then starts the tabs, whose
 * labels, classes and open checks are all read from that list. Tab indexes therefore refer to
 * `shown`, while rows of the data table follow the order of `pages`. Badges come from
 * `cyclicityActivityCtrl` and are drawn again on each of its change events.
 */
declare global {
  interface ScreenArgs {
    /** The field `data` of `TabArgs` is the `CyclicityType` of the page to open. */
    CyclicityMainView: TabArgs | undefined;
  }
}

type Ctrl = typeof cyclicityActivityCtrl;

/**
 * All pages, in the order of the data table `cyclicityActivityTypeRef`. Pages with null instead of a class aren't built
 * yet.
 */
const pages: readonly (readonly [kind: CyclicityType, page: SubClass | null, hasNews: (ctrl: Ctrl) => boolean])[] = [
  [CyclicityType.login, CyclicityLoginView, ({ loginRed }) => loginRed],
  [CyclicityType.shop, null, ({ shopRed }) => shopRed],
  [CyclicityType.task, CyclicityTaskView, ({ taskRed }) => taskRed],
  [CyclicityType.summon, null, ({ summonRed, rankRed }) => summonRed || rankRed],
  [CyclicityType.treasureRank, null, () => false],
  [CyclicityType.investment, CyclicityInvestmentView, ({ investmentRed }) => investmentRed],
  [CyclicityType.charge, CyclicityChargeView, ({ chargeRed }) => chargeRed],
  [CyclicityType.treasure, null, () => false],
  [CyclicityType.collect, CyclicityCollectView, ({ collectRed }) => collectRed],
];

/** Pages with payments. They are hidden while an app store reviews the game. */
const forMoney: readonly CyclicityType[] = [CyclicityType.investment, CyclicityType.charge];

const TAB = 112;

export class CyclicityMainView extends BaseActivityTabMediator<CyclicityMainViewUI> {
  static override readonly NAME = 'CyclicityMainView';
  static override readonly fnId = eFnId.CyclicityActivity;
  override readonly layout = CyclicityMainViewUI;
  /**
   * The tabs can't be built on opening, because the list of pages is still empty then. `load`
   * calls `initTabs` itself.
   */
  protected override _isTabsLater = true;

  /**
   * The entries of `pages` that are visible now, in tab order. Empty until `load` has succeeded,
   * and also if no page is open.
   */
  private shown: (typeof pages)[number][] = [];

  override getActivityType() {
    return CmdEnumActivityType.CyclicityActivity;
  }

  override getActivityId() {
    return CyclicityActivityProxy.re.activity?.activityId ?? '';
  }

  override onInitUI() {
    const { tab, viewRes, viewRes2, btnHelp } = this.view;
    const { activity } = CyclicityActivityProxy.re;
    tab.visible = false;
    viewRes.dataSource = eItem.DIAMONDS;
    viewRes2.visible = false;
    // `||` makes an empty title fall back to the activity's name too, which `??` would not do.
    this.setTitle(activity?.title || (activity?.activityName ?? ''));
    btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.cyclicityActivity));
    closeWithActivity(this, this.getActivityId());
    void this.load();
  }

  /** Loads the player's progress. Closes the screen if that fails, because no page can be shown without it. */
  private async load() {
    try {
      // The player can close the screen while this request is under way, so both outcomes check
      // `_isClose` before they touch the screen.
      await CyclicityActivityProxy.re.sendCyclicityActivityInfo(this.getActivityId());
    } catch {
      if (!this._isClose) this.autoClose(0);
      return;
    }
    if (this._isClose) return;
    this.addPages();
    // `addPages` has to run first, because the tab methods read `shown`. Without any page, no tabs
    // are started.
    if (this.shown.length) this.initTabs(this.indexOf(this._tabArgs.data));
  }

  private addPages() {
    const rows = CyclicityActivityProxy.re.getRef('cyclicityActivityTypeRef');
    const isHidden = (kind: CyclicityType) => SdkUtils.hideRecharge && forMoney.includes(kind);
    // Matches pages to table rows by position, so `pages` must keep the order of the table. A
    // missing row counts as closed. If shop is closed, for example, task moves from index 2 in
    // `pages` to tab 1.
    this.shown = pages.filter(([kind], index) => (rows[index]?.open ?? 0) > 0 && !isHidden(kind));
  }

  /**
   * Finds the tab for a `CyclicityType`. A page that isn't shown, or no requested page, gives -1
   * from `findIndex`, which becomes 0, the first tab.
   */
  private indexOf(kind: unknown) {
    return Math.max(
      0,
      this.shown.findIndex(([shown]) => shown === kind),
    );
  }

  override addTabItems() {
    const { tab, imgTab } = this.view;
    const rows = CyclicityActivityProxy.re.getRef('cyclicityActivityTypeRef');
    // `shown` holds the same entry objects as `pages`, so `indexOf` finds the original position,
    // and with it the table row. The tab index would give the wrong label as soon as an earlier
    // page is left out.
    tab.labels = this.shown.map((page) => rows[pages.indexOf(page)].desc).join(',');
    for (const item of tab.items) item.width = TAB;
    imgTab.visible = this.shown.length > 0;
    // The tabs have just been filled, so they get their current badges now instead of at the next
    // change event.
    this.showBadges();
  }

  override getSubNameList() {
    return this.shown.map(([, page]) => page);
  }

  override isTabOpen(index: number) {
    // Checks that the index has a page before it reads the page's type for the second check.
    return !!this.shown[index] && OpenMgr.checkOpenId(this.shown[index][0]);
  }

  override onTabChanged(_previous: number, index: number) {
    // Passes the type of the page and not the tab index, which shifts when pages are left out.
    CyclicityActivityProxy.re.setRed(this.shown[index][0]);
  }

  override onReopen() {
    // If the screen is opened again before `load` has finished, nothing happens here. `load` reads
    // `_tabArgs` after its wait and picks the page then.
    if (this.shown.length) this.changeTab(this.indexOf(this._tabArgs.data));
  }

  private showBadges() {
    // A tab without an entry in `shown` gets no badge.
    for (const [index, item] of this.view.tab.items.entries())
      RPMgr.setIcon(this.shown[index]?.[2](cyclicityActivityCtrl) ?? false, item);
  }

  /**
   * `checkRed` sends this event after it has updated its set of lit tabs, so the badges are drawn
   * from the new state.
   */
  protected override readonly reactions: Reactions = { [NotifyName.CYCLICITY_RED_CHANGE]: () => this.showBadges() };
}

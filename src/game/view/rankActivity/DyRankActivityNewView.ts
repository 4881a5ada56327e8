/**
 * Screen with the ranking contests (有奖冲榜), where players compete for rewards. Its other tabs are a banquet with past
 * winners, a page about the wealthiest winner, an exchange of items for talents (staff members), and a shop for suits.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { Lang } from '../../../core/text/Lang';
import { timer } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { DyRankActivityNewViewUI } from '../../../gen/ui/ui/rankActivity/DyRankActivityNewViewUI';
import { BaseTabMediator, type SubClass } from '../../../mg/view/common/BaseTabMediator';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import { type HubPage, rankHubPages } from '../../../model/rankActivity/rankHubPages';
import { ShopRefMgr } from '../../../model/shop/ShopRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { BanquetView } from '../banquet/BanquetView';
import { BigFourMain } from '../bigFour/BigFourMain';
import { DreamMainView } from '../dream/DreamMainView';
import { SpokesmanShowView } from '../spokesman/SpokesmanShowView';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import { DyRankActivityView2 } from './sub/DyRankActivityView2';

declare global {
  interface ScreenArgs {
    DyRankActivityNewView: TabArgs | undefined;
  }
}

/** Milliseconds between two checks of the badge on the contests' tab. */
const LOOK_AGAIN = 500;
/**
 * Milliseconds between two checks of the badge on the tab where players buy suits (`DreamMainView`). The badge depends
 * on the items that the player owns.
 */
const LOOK_AT_DREAMS = 100;
/** Width of all tabs together, in layout pixels. The rest of the row is for the help button. */
const TABS = 618;
/** Greatest width of a tab, in layout pixels. */
const TAB = 150;
const GAP = 4;

interface Page {
  page: SubClass;
  label: 'x230' | 'p178' | 'zz49' | 'w261' | 'x91';
  rules?: number;
  /** Ids of the items whose counts are shown at the top. */
  items(): readonly (number | undefined)[];
}

const diamonds = () => [eItem.DIAMONDS];

const pages: Record<HubPage, Page> = {
  DyRankActivityView2: { page: DyRankActivityView2, label: 'x230', rules: 73, items: diamonds },
  BanquetView: { page: BanquetView, label: 'p178', rules: 48, items: diamonds },
  SpokesmanShowView: { page: SpokesmanShowView, label: 'zz49', rules: 174, items: diamonds },
  BigFourMain: { page: BigFourMain, label: 'w261', items: () => [eItem.BigFour2, eItem.BigFour1] },
  DreamMainView: {
    page: DreamMainView,
    label: 'x91',
    rules: 43,
    items: () => ShopRefMgr.it.getShopRefById(eShopId.ColouredGlaze)?.consumeResources ?? [],
  },
};

export class DyRankActivityNewView extends BaseTabMediator<DyRankActivityNewViewUI> {
  static override readonly NAME = 'DyRankActivityNewView';
  static override readonly fnId = eFnId.dyRankActivity;
  override readonly layout = DyRankActivityNewViewUI;

  /** Tab pages that the player can open. They don't change while the screen is open. */
  private shown: HubPage[] = [];

  /**
   * `args.tabIndex` is an index in `rankHubPages()`, which includes hidden tabs. If the requested tab is hidden, the
   * first visible tab opens.
   */
  override dealArgs(args?: Partial<TabArgs>) {
    const asked = rankHubPages();
    if (!this.shown.length) this.shown = asked.filter(isOpen);
    const tabIndex = Math.max(0, this.shown.indexOf(asked[args?.tabIndex ?? 0]));
    return super.dealArgs(TabArgs.create({ ...args, tabIndex }));
  }

  override getSubNameList() {
    return this.shown.map((name) => pages[name].page);
  }

  override addTabItems() {
    const { tab } = this.view;
    const { length } = this.shown;
    tab.space = GAP;
    tab.labels = this.shown.map((page) => Lang[pages[page].label]).join(',');
    for (const item of tab.items) item.width = Math.min(TAB, (TABS - GAP * (length - 1)) / length);
  }

  override onTabChanged(_previous: number, index: number) {
    const { label, rules, items } = pages[this.shown[index]];
    const { viewRes1, viewRes2, btnHelp, rules: script } = this.view;
    const [first, second] = items();
    this.setTitle(Lang[label]);
    viewRes1.dataSource = first ?? 0;
    viewRes2.dataSource = second ?? 0;
    btnHelp.visible = !!rules;
    script.sysId = rules ?? 0;
    if (this.shown[index] !== 'DreamMainView') return;
    dyRankActivityCtrl.markDreamAsEntered();
    timer.once(LOOK_AT_DREAMS, dyRankActivityCtrl, dyRankActivityCtrl.checkDream);
  }

  // ---- badges on the tabs

  override setTabRedPoint(on: boolean) {
    const paths: Partial<Record<HubPage, string>> = {
      BanquetView: dyRankActivityCtrl.getBanquetRpPath(),
      BigFourMain: RPPathMgr.prePath(eFnId.bigFour2),
      DreamMainView: dyRankActivityCtrl.getDreamRpPath(),
    };
    this.shown.forEach((page, index) => {
      const path = paths[page];
      const item = this.view.tab.items[index];
      if (!path || !item) return;
      if (on) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, true, item);
    });
    timer.clear(this, this.showContests);
    timer.clear(dyRankActivityCtrl, dyRankActivityCtrl.checkDream);
    if (!on || !this.shown.includes('DyRankActivityView2')) return;
    timer.loop(LOOK_AGAIN, this, this.showContests);
    this.showContests();
    if (this.shown.includes('DreamMainView')) {
      timer.loop(LOOK_AT_DREAMS, dyRankActivityCtrl, dyRankActivityCtrl.checkDream);
    }
  }

  /**
   * Shows a badge on the first tab if a ranking contest has one, including cross-server contests.
   * The badge of the whole screen can't be used here, because the other tabs also switch it on.
   */
  private showContests() {
    const own = DyRankActivityProxy.re.getActivitySorted();
    const paths = own.map(({ activityId }) => dyRankActivityCtrl.getRPPathListItem(activityId));
    const hasNews = [...paths, RPPathMgr.prePath(eFnId.kfChallengeRank)].some((path) => RPMgr.isShow(path));
    RPMgr.setIcon(hasNews, this.view.tab.items[0]);
  }
}

const isOpen = (page: HubPage) => page !== 'SpokesmanShowView' || OpenMgr.checkOpenId(eFnId.spokesman);

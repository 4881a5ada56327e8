/**
 * Screen of the token contest (进取榜), where players use tokens to get points. Its tabs show the leaderboard, a prize
 * wheel, packs and rewards.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { ActivityRankMainUI } from '../../../gen/ui/ui/activityRank/ActivityRankMainUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { SubConsume } from './sub/SubConsume';
import { SubDiscount } from './sub/SubDiscount';
import { SubGift } from './sub/SubGift';
import { SubRank } from './sub/SubRank';
import { SubRecharge } from './sub/SubRecharge';
import { SubSale } from './sub/SubSale';
import { SubTurn } from './sub/SubTurn';

/**
 * Width of one tab. `addTabItems` gives it to the tabs, and the scroll calculations below count on
 * it, so all of them must use the same number.
 */
const TAB = 136;
/**
 * Position of `SubRecharge` in `getSubNameList`. Change it together with that list.
 */
const RECHARGE = 4;

export class ActivityRankMain extends BaseTabMediator<ActivityRankMainUI> {
  static override readonly NAME = 'ActivityRankMain';
  static override readonly fnId = eFnId.ForwardRank;
  override readonly layout = ActivityRankMainUI;
  protected override _isTabsLater = true;

  override getSubNameList() {
    // The order is shared: an index here also selects the label in `Lang.ActivityRankName` and
    // ends the path of the tab's badge, which `RPForwardRankCtrl` switches by number.
    return [SubRank, SubTurn, SubSale, SubGift, SubRecharge, SubConsume, SubDiscount];
  }

  override onInitUI() {
    const { viewRes, btnTips, tab } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    tab.visible = false;
    this.setTitle(FunctionOpenRefMgr.it.getFunctionOpenRefById(eFnId.ForwardRank)?.name ?? '');
    btnTips.on(NodeEvent.Tap, this, () =>
      UIHelper.showSysDescView(eSysType.income, ActivityRankProxy.re.getCurConfigRef()?.desc),
    );
    void this.load();
  }

  /** Loads the contest from the server, then shows the tabs. */
  private async load() {
    const { re } = ActivityRankProxy;
    await re.sendForwardRankInfo();
    // The player may have closed the screen during the request. Without `info`, `isTabOpen` would
    // refuse every tab, so the tab bar stays hidden.
    if (this._isClose || !re.info) return;
    if (re.info.title) this.setTitle(re.info.title);
    this.view.tab.visible = true;
    // Because of `||`, a requested index of 0 counts as no request, and a tab with a badge can
    // still be chosen.
    this.initTabs(this._tabArgs.tabIndex || this.litOutOfSight);
  }

  /** Index of the first tab with a badge, if the player would have to scroll to see that tab. Otherwise 0. */
  private get litOutOfSight() {
    const path = RPPathMgr.prePath(eFnId.ForwardRank);
    const lit = this.getSubNameList().findIndex((_, index) => RPMgr.isShow(RPPathMgr.p2(path, index)));
    // Compares the right edge of the tab with the visible width. In a panel 600 wide, tab 5 ends
    // at 6 * 136 = 816 and is returned, while tab 2 ends at 408 and gives 0. If no badge is lit,
    // `lit` is -1, the edge is 0, and the result is 0 too.
    return (lit + 1) * TAB > this.view.panelTabs.width ? lit : 0;
  }

  override isTabOpen(index: number) {
    return !!ActivityRankProxy.re.info && !(index === RECHARGE && SdkUtils.hideRecharge);
  }

  override addTabItems() {
    const { tab } = this.view;
    tab.labels = Lang.ActivityRankName.join(',');
    tab.items[RECHARGE].visible = !SdkUtils.hideRecharge;
    for (const item of tab.items) item.width = TAB;
  }

  /** Scrolls to the selected tab, because the tabs are wider than the screen. */
  override onTabChanged(_previous: number, index: number) {
    const { panelTabs, tab } = this.view;
    panelTabs.refresh();
    // Puts the middle of the tab in the middle of the panel. For a tab at x = 408 in a panel 600
    // wide, the position is 408 + 68 - 300 = 176.
    panelTabs.scrollTo(tab.items[index].x + TAB / 2 - panelTabs.width / 2);
  }

  override setTabRedPoint(on: boolean) {
    for (const [index, item] of this.view.tab.items.entries()) {
      // Must be the same path that `ForwardRankFn.show` toggles, or the tab never lights up.
      const path = RPPathMgr.p2(RPPathMgr.prePath(eFnId.ForwardRank), index);
      if (on) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, true, item);
    }
  }
}

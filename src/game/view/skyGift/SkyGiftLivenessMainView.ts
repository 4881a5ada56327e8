/**
 * Tab page with each day's tasks in the sky gift, a timed activity. Tasks give points, and the player opens chests of
 * rewards for enough points.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, type ProgressBar } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { SkyGiftLivenessMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftLivenessMainViewUI';
import { controlOf } from '../../../mg/view/common/controlOf';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftActiveConfigRef, SkyGiftActiveTypeRef } from '../../../model/skyGift/skyGiftTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { inOrder } from '../activity/claimRow';
import { SkyGiftLivenessCbItem } from './item/SkyGiftLivenessCbItem';
import { SkyGiftLivenessItem } from './item/SkyGiftLivenessItem';
import type { SkyGiftRewardItem } from './item/SkyGiftRewardItem';
import { SkyGiftPage } from './SkyGiftPage';

/**
 * Shows one tab per day with that day's tasks, and a row of chests that open at rising point
 * totals. `build` sets up the day tabs and the chest taps once; `show` fills tasks, points and
 * chests from current data. `selected` links the two: `choose` changes it, and `show` uses it to
 * pick the day's tasks. Replies from the server run `show` again without changing the selected
 * day.
 */
export class SkyGiftLivenessMainView extends SkyGiftPage<SkyGiftLivenessMainViewUI> {
  static override readonly NAME = 'SkyGiftLivenessMainView';
  override readonly layout = SkyGiftLivenessMainViewUI;

  private days: readonly SkyGiftActiveTypeRef[] = [];
  private selected = 0;

  /**
   * Finds a control by a name put together at run time, such as `uiItem3`. The layout may have no
   * control for a chest in the data table, so the result can be undefined and callers must allow
   * for that.
   */
  private node<T>(name: string) {
    return controlOf<T | undefined>(this.view, name);
  }

  protected override build(state: SkyGiftActivityVO) {
    const { activityId } = this;
    this.days = state.getSkyGiftActiveTypeRef();
    GameUtil.setSelectableList(
      this.view.listTab,
      this.days.map((row) => ({ ...row, activityId })),
      SkyGiftLivenessCbItem,
      (index: number) => this.choose(index),
      (index: number) => index === this.selected,
    );
    // The taps are attached here because `build` runs once per opening. In `show`, each refresh
    // would attach another handler.
    for (const { refId } of state.getSkyGiftActiveConfigRefs())
      this.node<SkyGiftRewardItem>(`uiItem${refId}`)?.on(NodeEvent.Tap, this, () => this.open(refId));
  }

  /**
   * Days still to come can't be opened: on day 2, a tap on the tab of day 3 shows a tip and leaves
   * `selected` as it was. Missing activity data counts as day 0.
   */
  private choose(index: number) {
    if (this.days[index].day > (this.state?.info?.day ?? 0)) return UIHelper.showTips(Lang.s01);
    this.selected = index;
    this.view.listTab.refresh();
    this.refresh();
  }

  protected override show(state: SkyGiftActivityVO) {
    const { list, lbValue, listTab } = this.view;
    listTab.refresh();
    const tasks = state.getSkyGiftActiveTaskTypeRefs(this.days[this.selected]?.refId ?? 0);
    const rows = inOrder(tasks, ({ refId }) => state.getSkyGiftActiveTaskInfoState(refId));
    list.itemRender = SkyGiftLivenessItem;
    list.renderHandler = (cell: SkyGiftLivenessItem, index: number) =>
      cell.setActiveTaskData(rows[index], this.activityId);
    list.array = rows;
    const { totalValue } = state.getSkyGiftActiveInfoVO();
    lbValue.text = String(totalValue);
    // Each bar covers only the stretch between two chests, so this relies on the rows coming in
    // rising order of `value`. With chests at 20, 50 and 80 and 35 points, the bars get 1, (35 -
    // 20) / 30 = 0.5, and 0, as the negative result is clamped.
    let before = 0;
    for (const row of state.getSkyGiftActiveConfigRefs()) {
      this.showChest(row, totalValue, before);
      before = row.value;
    }
  }

  /** Shows a chest of rewards, and the progress towards it. `before` is the number of points for the previous chest. */
  private showChest(row: SkyGiftActiveConfigRef, points: number, before: number) {
    const bar = this.node<ProgressBar>(`proNum${row.refId}`);
    this.node<SkyGiftRewardItem>(`uiItem${row.refId}`)?.setActiveConfigData(row, this.activityId);
    if (bar) bar.value = Math.min(Math.max((points - before) / (row.value - before), 0), 1);
  }

  /**
   * Reads the state anew at the time of the tap, so points and claims that arrived after the page
   * was built count. A claim is sent only if the chest has enough points and isn't in
   * `takeRefIds`.
   */
  private open(refId: number) {
    const { state, activityId } = this;
    const chest = state?.getSkyGiftActiveConfigRefs().find((row) => row.refId === refId);
    if (!state || !chest) return;
    const { totalValue, takeRefIds } = state.getSkyGiftActiveInfoVO();
    if (totalValue < chest.value) return UIHelper.showTips(Lang.s02);
    if (takeRefIds.includes(refId)) return UIHelper.showTips(Lang.p201);
    SkyGiftProxy.re.sendSkyGiftActiveReward(activityId, refId);
  }

  protected override readonly reactions = onAny(
    [CmdCode.SkyGiftActiveTaskReward, CmdCode.SkyGiftActiveTaskBc, CmdCode.SkyGiftActiveReward, CmdCode.SkyGiftInfo],
    () => this.refresh(),
  );
}

/**
 * Dialog with rewards for signing in on seven days and for doing tasks. It belongs to the observatory (观星), an activity
 * where players collect stars.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { type Node, NodeEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ObservatoryWelfareUI } from '../../../gen/ui/ui/observatory/ObservatoryWelfareUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import type { ObservatoryTaskRef } from '../../../model/observatory/observatoryTables';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { inOrder } from '../activity/claimRow';
import { ObservatoryTaskItem } from './item/ObservatoryTaskItem';
import { ObservatoryBadge, observatoryPath, SIGN, SIGN_DAYS, TASKS } from './RPObservatoryCtrl';

/**
 * Shows a sign-in page and a task page behind two tabs, each tab with its own badge. onInitUI
 * connects the buttons and badges, picks the first tab and calls draw, which fills both pages
 * whichever tab is selected. Taps on the sign button only send a request; the page changes when
 * one of the commands in reactions calls draw again.
 */
declare global {
  interface ScreenArgs {
    /** Id of the observatory's activity. */
    ObservatoryWelfare: string;
  }
}

export class ObservatoryWelfare extends BaseMediator<ObservatoryWelfareUI> {
  static override readonly NAME = 'ObservatoryWelfare';
  override readonly layout = ObservatoryWelfareUI;

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.getArgs<'ObservatoryWelfare'>());
  }

  override onInitUI() {
    const { view, state } = this;
    if (!state) return;
    view.lbTitle.text = StringUtil.format(Lang.m115, state.refMgr.getConfigRef()?.title ?? '');
    view.btnSign.on(NodeEvent.Tap, this, this.sign);
    view.tab.selectHandler = (index: number) => this.choose(index);
    // Relies on the tabs standing in the same order as the paths, with sign-in first and tasks
    // second.
    for (const [index, path] of this.tabPaths.entries()) RPMgr.setNode(this.tabs[index], path);
    // Opens the tasks first only if their badge is on and the sign-in badge is off. If both or
    // neither are on, the sign-in page opens.
    const hasTask = RPMgr.isShow(this.tabPaths[TASKS]) && !RPMgr.isShow(this.tabPaths[SIGN]);
    // Must be set before draw, which ends by showing the page of the selected tab.
    view.tab.selectedIndex = hasTask ? TASKS : SIGN;
    this.draw();
  }

  private get tabs(): Node[] {
    return this.view.tab.children;
  }

  /**
   * Built from the same parts that RPObservatoryCtrl uses when it switches these badges: the
   * activity's path, Welfare and the page number. If the two differed, the tabs would not follow
   * their badges. The list is empty without a state.
   */
  private get tabPaths() {
    const { state } = this;
    return state
      ? [SIGN, TASKS].map((page) => RPPathMgr.p3(observatoryPath(state), ObservatoryBadge.Welfare, page))
      : [];
  }

  private choose(index: number) {
    this.view.boxSign.visible = index === SIGN;
    this.view.listTask.visible = index === TASKS;
  }

  private draw() {
    const { view, state } = this;
    if (!state) return;
    const { sign, signDays, refMgr } = state;
    // Needs both the sign flag and a day that is still left, so nothing can be claimed after the
    // seventh.
    const canSign = sign && signDays < SIGN_DAYS;
    const { item1, item2, item3, item4, item5, item6, item7 } = view;
    const cells = [item1, item2, item3, item4, item5, item6, item7];
    // Days count from 1 and cells from 0. With signDays at 3 and signing possible, days 1 to 3 are
    // marked as done and day 4 as claimable. A row for a day beyond the seven cells is skipped.
    for (const row of refMgr.getSignRefs())
      cells[row.day - 1]?.setData(row, row.day <= signDays, canSign && row.day === signDays + 1);
    view.lbDays.text = `已签到${signDays}天`;
    view.btnSign.disabled = view.btnSign.gray = !canSign;
    // Three cases: the player can sign now, has to come back tomorrow, or has signed on all seven
    // days.
    view.btnSign.label = canSign ? '签 到' : signDays < SIGN_DAYS ? '明日再来' : '已签满';
    // A task that the state doesn't hold yet counts as accepted, so it still gets a place in the
    // order.
    const stateOf = ({ refId }: ObservatoryTaskRef) => state.getTask(refId)?.state ?? TaskState.Accepted;
    const tasks = inOrder(refMgr.getTaskRefs(), stateOf).map((row) => ({ row, activityId: state.activityId }));
    GameUtil.setList(view.listTask, tasks, ObservatoryTaskItem);
    // Filling the list of tasks makes it visible, so this hides it again if the other tab is selected.
    this.choose(view.tab.selectedIndex);
  }

  /**
   * Changes nothing on the screen itself. The cells and the button are updated by draw when the
   * ObservatorySign command arrives.
   */
  private sign() {
    const { state } = this;
    if (!state?.isActivity()) return UIHelper.showTips(Lang.p510);
    ObservatoryProxy.re.sendObservatorySign(state.activityId);
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ObservatoryInfo, CmdCode.ObservatorySign, CmdCode.ObservatoryTaskBc, CmdCode.ObservatoryTaskReward],
    () => this.draw(),
  );
}

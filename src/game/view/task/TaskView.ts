/** Screen with the daily tasks on one tab, and the achievements on the other. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TaskTabType } from '../../../core/defs/TaskTabType';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, timer } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { TaskViewUI } from '../../../gen/ui/ui/task/TaskViewUI';
import { BaseTabMediator } from '../../../mg/view/common/BaseTabMediator';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType } from '../../../runtime/net/protocol/enums';
import { AchievementTaskView } from './sub/AchievementTaskView';
import { DailyTaskView } from './sub/DailyTaskView';
import { taskCtrlFn } from './taskCtrlFn';

declare global {
  interface ScreenArgs {
    /** Tab to open. If there is a reward to claim, the screen opens the tab with the reward instead. */
    TaskView: readonly [tab?: TaskTabType] | undefined;
  }
}

const { dailyType, achievementType } = CmdTaskType;

const tabs = {
  [TaskTabType.DAILY]: { page: DailyTaskView, type: dailyType, title: 'p795', rules: 74 },
  [TaskTabType.ACHIEVEMENT]: { page: AchievementTaskView, type: achievementType, title: 'p794', rules: 75 },
} as const;

export class TaskView extends BaseTabMediator<TaskViewUI> {
  static override readonly NAME = 'TaskView';
  static override readonly fnId = eFnId.achieve;
  override readonly layout = TaskViewUI;

  override dealArgs(args: ScreenArgs['TaskView']) {
    const [asked = TaskTabType.DAILY] = args ?? [];
    const tabIndex = Object.values(tabs).findIndex(({ type }) => TaskProxy.re.hasReward(type));
    return super.dealArgs(TabArgs.create({ tabIndex: tabIndex < 0 ? asked : tabIndex }));
  }

  /**
   * The new-player guide points at the first achievement. If the other tab is open, it first points at the tab for
   * achievements.
   */
  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid216, () => {
      const { ACHIEVEMENT } = TaskTabType;
      if (this._selectedIndex !== ACHIEVEMENT) return this.view.tab.items[ACHIEVEMENT];
      return this.getSubMediator<AchievementTaskView>(ACHIEVEMENT)?.firstButton ?? null;
    });
  }

  override getSubNameList() {
    return Object.values(tabs).map(({ page }) => page);
  }

  override onInitUI() {
    const { viewRes, tab, btnOnce } = this.view;
    const [btnDaily, btnAchieve] = tab.items;
    viewRes.dataSource = eItem.DIAMONDS;
    RPMgr.setNode(btnDaily, taskCtrlFn.getDailyPath());
    RPMgr.setNode(btnAchieve, taskCtrlFn.getAchievePath());
    btnOnce.on(NodeEvent.Tap, this, this.claimAll);
    // Waits one frame, so that the list is drawn first: the request empties `TaskProxy` until the server replies.
    timer.frameOnce(1, this, () => TaskProxy.re.requestTaskInfo());
  }

  /** Updates the open tab page after each of these messages. */
  protected override readonly reactions = onAny(
    [
      CmdCode.TaskInfoList,
      CmdCode.TaskInfoVobc,
      CmdCode.TaskReward,
      CmdCode.TaskOnceReward,
      CmdCode.TaskActiveReward,
      CmdCode.ItemBc,
    ],
    () => {
      this.getSubMediator(this._selectedIndex)?.byTabChanged();
      this.showClaimAll();
    },
  );

  override onTabChanged() {
    this.setTitle(Lang[this.current.title]);
    this.view.rules.sysId = this.current.rules;
    this.showClaimAll();
  }

  private get current() {
    return tabs[this._selectedIndex as TaskTabType];
  }

  private showClaimAll() {
    const { btnOnce } = this.view;
    btnOnce.disabled = btnOnce.gray = !TaskProxy.re.hasTaskReward(this.current.type);
  }

  private claimAll() {
    TaskProxy.re.taskOnceReward(this.current.type);
  }
}

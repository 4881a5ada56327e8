/** Badges on the two tabs of the task screen, for rewards of daily tasks and of achievements. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPPath } from '../../../core/defs/RPPath';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { type Follows, itemCount, taskNews } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType } from '../../../runtime/net/protocol/enums';

class TaskFn extends RPBaseFn<TaskCtrl> {
  /** Returns true even if the feature is locked, so that `onCheck` runs and removes the badges. */
  override isUse() {
    return true;
  }

  protected override onCheck() {
    this.owner.checkDailyTask();
    this.owner.checkAchieveTask();
    return true;
  }
}

class TaskCtrl extends RPFnCtrl {
  override readonly follows: Follows<TaskCtrl> = {
    throttle: [...taskNews, itemCount(eItem.DAILY_POINT), itemCount(eItem.ACHIEVEMENT_POINT)],
  };
  protected readonly fn = new TaskFn(this, eFnId.achieve);

  checkDailyTask() {
    this.check(CmdTaskType.dailyType, this.getDailyPath());
  }

  checkAchieveTask() {
    this.check(CmdTaskType.achievementType, this.getAchievePath());
  }

  private check(type: CmdTaskType, path: string) {
    this.fn.toggle(this.isUse(eFnId.achieve) && TaskProxy.re.hasReward(type), path);
  }

  getDailyPath() {
    return RPPathMgr.p2(this.fn.prePath(), RPPath.TASK_TAB_DAILY);
  }

  getAchievePath() {
    return RPPathMgr.p2(this.fn.prePath(), RPPath.TASK_TAB_ACHIEVEMENT);
  }
}

export const taskCtrlFn = new TaskCtrl();

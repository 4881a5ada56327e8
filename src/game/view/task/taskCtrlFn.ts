/** The badges on the tabs of the task screen: something to claim among the daily tasks, or among the achievements. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType } from '../../../runtime/net/protocol/enums';

class TaskFn extends RPBaseFn<TaskCtrl> {
  /** Also while the function is closed: then its badges go out. */
  override isUse() {
    return true;
  }

  protected override onCheck() {
    this.owner.checkDailyTask();
    this.owner.checkAchieveTask();
    return true;
  }
}

class TaskCtrl extends RPBaseCtrl {
  private readonly fn = new TaskFn(this, eFnId.achieve);

  override init() {
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.achieve, () => this.throttle());
    return wishes;
  }

  /** Checks soon, once for all news that come meanwhile; `badgeRoutes.ts` names them. */
  throttle() {
    this.fn.throttle();
  }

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

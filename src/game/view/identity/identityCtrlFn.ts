/**
 * Badge (red dot) of the merchant rank (身份), shown while the player can claim a task's reward or reach the next rank.
 */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { PlayerIdentityRefTaskMgr } from '../../../model/identity/PlayerIdentityRefTaskMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { type Follows, taskNews } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';

class IdentityFn extends RPBaseFn {
  /**
   * Always true, otherwise `onCheck` wouldn't run. `onCheck` has to run even if the feature isn't available, so that it
   * turns the badge off.
   */
  override isUse() {
    return true;
  }

  protected override onCheck() {
    const isOn = this.owner.isUse(this.fnId) && hasNextRank() && hasSomethingToDo();
    return this.toggle(isOn, RPPathMgr.p2(RPPathMgr.prePath(eFnId.player), RPPath.Change_Identity));
  }
}

const hasNextRank = () =>
  GlobalData.isPlayer && !!PlayerIdentityRefMgr.it.getPlayerIdentityRefById(GlobalData.player.identityRefId + 1);

function hasSomethingToDo() {
  const rank = GlobalData.player.identityRefId;
  const states = PlayerIdentityRefTaskMgr.it
    .getPlayerIdentityRefTaskList()
    .filter(({ identityRefId }) => identityRefId === rank)
    .map(({ id }) => TaskProxy.re.getTaskInfo(CmdTaskType.identityTask, id)?.state);
  return states.includes(TaskState.Achieved) || states.every((state) => state === TaskState.Finished);
}

class IdentityCtrl extends RPFnCtrl {
  override readonly follows: Follows<IdentityCtrl> = { throttle: taskNews };
  protected readonly fn = new IdentityFn(this, eFnId.industryLevel);
}

export const identityCtrlFn = new IdentityCtrl();

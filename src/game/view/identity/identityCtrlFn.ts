/** The badge of the rank: something to claim, or a rise that waits. */
import { PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { PlayerIdentityRefTaskMgr } from '../../../model/identity/PlayerIdentityRefTaskMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';

class IdentityFn extends RPBaseFn {
  /** Also while the function is closed: then the badge goes out. */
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

class IdentityCtrl extends RPBaseCtrl {
  private readonly fn = new IdentityFn(this, eFnId.industryLevel);

  override init() {
    this.throttle();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.industryLevel, () => this.throttle());
    return wishes;
  }

  throttle() {
    this.fn.throttle();
  }
}

export const identityCtrlFn = new IdentityCtrl();

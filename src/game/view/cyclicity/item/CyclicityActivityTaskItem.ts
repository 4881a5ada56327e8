/** List entry for a task of the lantern fair (走马灯会). */
import { Lang } from '../../../../core/text/Lang';
import type { PointerEvent } from '../../../../engine';
import { CyclicityActivityProxy } from '../../../../model/cyclicity/CyclicityActivityProxy';
import type { CyclicityActivityTaskRef } from '../../../../model/cyclicity/cyclicityTables';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { targetOf } from '../../activity/claimRow';
import { CyclicityRow } from './CyclicityRow';

/**
 * Combines a task's table row with its current state in the proxy and passes the result to the
 * base class to draw. A tap reads the state again: an achieved task requests its reward, an
 * accepted one opens the screen for its `targetLocation`, and any other state does nothing.
 * `setData` has to run before a tap, because `row` has no value until then.
 */
export class CyclicityActivityTaskItem extends CyclicityRow {
  override $varName = 'CyclicityActivityTaskItem';
  private row!: CyclicityActivityTaskRef;

  private get state() {
    return CyclicityActivityProxy.re.getTaskState(this.row.refId);
  }

  setData(row: CyclicityActivityTaskRef) {
    this.row = row;
    const { desc, reward, refId, finishCondition } = row;
    const { state } = this;
    const canClaim = state === TaskState.Achieved;
    // A task without an entry in `taskInfos` counts as 0 done. `wayOn` also brings `waits` and
    // `disabled`, which an achieved task leaves out, so its button stays active.
    this.draw({
      desc,
      reward,
      canClaim,
      isClaimed: state === TaskState.Finished,
      done: CyclicityActivityProxy.re.taskInfos.get(refId)?.progress ?? 0,
      target: targetOf(finishCondition),
      ...(canClaim ? { button: Lang.p200 } : this.wayOn),
    });
  }

  protected onTap(event: PointerEvent) {
    const { re } = CyclicityActivityProxy;
    const { refId, targetLocation } = this.row;
    if (this.state === TaskState.Achieved) void re.sendCyclicityActivityTakeTaskReward(re.activityId, refId);
    else if (this.state === TaskState.Accepted) GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(targetLocation), event);
  }
}

/**
 * Badges of the payment puzzle (良辰拼图), shown if the player can claim rewards or uncover pieces, and each day until the
 * player opens the puzzle.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { RPMgr } from '../../../framework/RPMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { PayPuzzleProxy } from '../../../model/payPuzzle/PayPuzzleProxy';
import type { PayPuzzleTabRef } from '../../../model/payPuzzle/PayPuzzleState';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType, TaskState } from '../../../runtime/net/protocol/enums';

/** Key under which the server saves when the player last opened the puzzle. */
export const SEEN = 'PayPuzzleDayRP';

class PayPuzzleFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = PayPuzzleProxy;
    if (!re.info) return false;
    for (const tab of re.getTabRefs()) this.checkTab(tab);
    this.toggle(!TimerUtils.isToday(Number(CommonProxy.re.getValue(SEEN) ?? 0)), this.prePath());
    return true;
  }

  private checkTab({ refId }: PayPuzzleTabRef) {
    const { re } = PayPuzzleProxy;
    const tasks = re.getTaskRefs(refId);
    const achieved = tasks.filter((task) => re.isAchieved(refId, task.refId));
    const covered = achieved.filter((task) => !re.getPieces(refId).includes(task.refId));
    const path = RPPathMgr.p2(this.prePath(), refId);
    for (const task of tasks) {
      const isWaiting = re.getTabInfo(refId, task.refId)?.state === TaskState.Achieved;
      this.toggle(isWaiting, RPPathMgr.p2(path, task.refId));
    }
    this.toggle(achieved.length === tasks.length && !re.getIsReward(refId), RPPathMgr.p2(path, 'reward'));
    this.toggle(covered.length > 0, path);
  }
}

class PayPuzzleCtrl extends RPFnCtrl {
  override readonly follows: Follows<PayPuzzleCtrl> = {
    throttle: ['PayPuzzleInfo', 'PayPuzzleTaskReward', 'PayPuzzleTaskChangeBc', 'PayPuzzleBigReward', 'PayPuzzleRP'],
    init: ['PayPuzzleAdd'],
    putOut: [activityEnd(CmdEnumActivityType.PayPuzzle)],
  };
  protected readonly fn = new PayPuzzleFn(this, eFnId.PayPuzzle);

  /** Hides the badges of an activity that has closed, and checks whether another one is running. */
  putOut() {
    RPMgr.hideAll(this.fn.prePath());
    this.throttle();
  }
}

export const RPPayPuzzleCtrl = new PayPuzzleCtrl();

/** Badge of the lucky draw (鸿运大抽奖), where players do tasks for tickets. Shown while they can claim a task's reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { LuckyDrawProxy } from '../../../model/luckyDraw/LuckyDrawProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { TaskState } from '../../../runtime/net/protocol/enums';

/**
 * Turns the badge on as soon as one task is in the state `Achieved`. Tasks in any other state
 * don't count. Without an activity the list of tasks is empty, so the badge goes off.
 */
class LuckyDrawFn extends RPBaseFn {
  protected override onCheck() {
    const state = LuckyDrawProxy.re.getAcviyityVo(this.fnId);
    const tasks = state?.getLuckyDrawTaskRefs() ?? [];
    const isWaiting = tasks.some(({ refId }) => state?.getLuckyDrawState(refId) === TaskState.Achieved);
    return this.toggle(isWaiting, this.prePath());
  }
}

class LuckyDrawCtrl extends RPFnCtrl {
  /**
   * The same three messages that redraw the tasks on the screen, so badge and list change
   * together.
   */
  override readonly follows: Follows<LuckyDrawCtrl> = {
    throttle: ['LuckyDrawActivityInfo', 'LuckyDrawTaskBc', 'LuckyDrawTaskReward'],
  };
  protected readonly fn = new LuckyDrawFn(this, eFnId.LuckyDraw);
}

export const RPLuckyDrawCtrl = new LuckyDrawCtrl();

/**
 * Badges (red dots) for the treasure hunt (寻宝), a prize draw. Shown for a free draw, and for extra rewards that the
 * player can claim for today's number of draws.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DynamicTreasureProxy } from '../../../model/treasureHunt/DynamicTreasureProxy';
import { checkAgainAt } from '../../../redpoint/checkAgainAt';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Recomputes both badges from the current DynamicTreasureProxy data each time a check runs. The
 * controller lists the messages that call for a check, and the check itself asks for another one
 * at the time of the next free draw.
 */
class TreasureFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = DynamicTreasureProxy;
    const { nextFreeTime, countDaily, rewardList } = re;
    const isRunning = DynamicActivityProxy.re.activityIsOpenAndGoingByType(CmdEnumActivityType.Treasure);
    const isFree = nextFreeTime <= TimerUtils.serverTime;
    // Time passing sends no message, so the check books its own repeat for the moment when the
    // draw becomes free. The string spells the name of the exported constant, so keep the two in
    // step.
    checkAgainAt(nextFreeTime, 'dynamicTreasureCtrl.throttle');
    const rows = re.getDailyTaskListByRound(false);
    // With 12 draws today, a row with number 10 counts until its refId is in rewardList.
    const hasReward = rows.some(({ refId, number }) => countDaily >= number && !rewardList.includes(refId));
    // Toggled even when the result is false, so that the badge goes out once the activity stops.
    this.owner.toggle(isRunning && isFree, RPPathMgr.p2(this.prePath(), 'Free'));
    this.owner.toggle(isRunning && hasReward, RPPathMgr.p2(this.prePath(), 'Reward'));
    return true;
  }
}

class DynamicTreasureCtrl extends RPFnCtrl {
  override readonly follows: Follows<DynamicTreasureCtrl> = {
    throttle: ['DynamicTreasureInfo', 'DynamicTreasure', 'DynamicTreasureDailyReward'],
  };
  protected readonly fn = new TreasureFn(this, eFnId.DynamicTreasure);
}

export const dynamicTreasureCtrl = new DynamicTreasureCtrl();

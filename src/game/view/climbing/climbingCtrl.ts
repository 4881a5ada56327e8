/** Badge for the climbing tower. It is shown if the next stage has a treasure, or a guard that the player can beat. */
import { eFnId } from '../../../core/defs/eFnId';
import { ClimbingProxy } from '../../../model/climbing/ClimbingProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class ClimbingFn extends RPBaseFn {
  protected override onCheck() {
    const tower = ClimbingProxy.re.getClimbingVO();
    return this.toggle(tower.isNextFightLevel() || tower.isTreasureReward(), this.prePath());
  }
}

class ClimbingCtrl extends RPFnCtrl {
  override readonly follows: Follows<ClimbingCtrl> = { throttle: ['TalentPowerBc'] };
  protected readonly fn = new ClimbingFn(this, eFnId.Climbing);
}

export const climbingCtrl = new ClimbingCtrl();

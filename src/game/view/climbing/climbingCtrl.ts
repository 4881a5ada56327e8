/** The badge of the climbing tower: a treasure waits, or a rival whom she can beat. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ClimbingProxy } from '../../../model/climbing/ClimbingProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

class ClimbingFn extends RPBaseFn {
  protected override onCheck() {
    const tower = ClimbingProxy.re.getClimbingVO();
    return this.toggle(tower.isNextFightLevel() || tower.isTreasureReward(), this.prePath());
  }
}

class ClimbingCtrl extends RPFnCtrl {
  protected readonly fn = new ClimbingFn(this, eFnId.Climbing);

  override init() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Climbing);
    if (activity) ClimbingProxy.re.sendClimbingInfo(activity.activityId);
  }
}

export const climbingCtrl = new ClimbingCtrl();

/** The badge of the climbing tower: a treasure waits, or a rival whom she can beat. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ClimbingProxy } from '../../../model/climbing/ClimbingProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

class ClimbingFn extends RPBaseFn {
  protected override onCheck() {
    const tower = ClimbingProxy.re.getClimbingVO();
    return this.toggle(tower.isNextFightLevel() || tower.isTreasureReward(), this.prePath());
  }
}

class ClimbingCtrl extends RPBaseCtrl {
  private readonly fn = new ClimbingFn(this, eFnId.Climbing);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Climbing, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.Climbing, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Climbing);
    if (activity) ClimbingProxy.re.sendClimbingInfo(activity.activityId);
  }

  throttle() {
    this.fn.throttle();
  }
}

export const climbingCtrl = new ClimbingCtrl();

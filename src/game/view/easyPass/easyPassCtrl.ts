/**
 * Badge (red dot) of the battle pass: shown while the player can claim rewards for levels or tasks, or exchange tokens.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { EasyPassProxy } from '../../../model/easyPass/EasyPassProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

const { EasyPassActivity } = CmdEnumActivityType;

class EasyPassFn extends RPBaseFn<EasyPassCtrl> {
  protected override onCheck() {
    this.owner.checkRedPoint();
    return true;
  }
}

class EasyPassCtrl extends RPFnCtrl {
  protected readonly fn = new EasyPassFn(this, eFnId.easyPass);

  override init() {
    if (this.isUse(eFnId.easyPass) && DynamicActivityProxy.re.activityIsOpen(EasyPassActivity)) this.throttle();
  }

  check() {
    this.fn.check();
  }

  /** Updates the badge, unless the pass has ended: then the badge stays as it is. */
  checkRedPoint() {
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoingByType(EasyPassActivity);
    if (!isGoing || !this.isUse(eFnId.easyPass)) return;
    const { re } = EasyPassProxy;
    const isOn = re.hasRewardToTake() || re.hasTaskRewardToTakeAll() || re.checkShowExchangeRP();
    this.fn.toggle(isOn, this.fn.prePath());
  }
}

export const easyPassCtrl = new EasyPassCtrl();

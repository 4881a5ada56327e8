/** Badge (red dot) of the egg machine, a prize draw: shown each day until the player opens the screen. */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class EggMachineFn extends RPBaseFn {
  protected override onCheck() {
    const isNew = CommonProxy.re.isSameDayFirst(CommonName.EggMachine);
    return this.toggle(isNew, RPPathMgr.p2(this.prePath(), RPPathMgr.Other));
  }
}

class EggMachineCtrl extends RPFnCtrl {
  override readonly follows: Follows<EggMachineCtrl> = {
    // `EggMachineInfo` arrives after midnight, when the badge has to appear for the new day.
    throttle: [savedKey(CommonName.EggMachine), 'EggMachineInfo'],
  };
  protected readonly fn = new EggMachineFn(this, eFnId.EggMachine);
}

export const RPEggMachineCtrl = new EggMachineCtrl();

/**
 * Badge of the treasure pot (聚宝盆), shown while there are diamonds in the pot. Without diamonds, it is shown each day
 * until the player opens the pot's screen.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CornucopiaProxy } from '../../../model/cornucopia/CornucopiaProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class RPCornucopiaFn extends RPBaseFn {
  protected override onCheck() {
    return this.showRPByHasDiamond();
  }

  private showRPByHasDiamond() {
    const state = CornucopiaProxy.re.findFirstOpenActivity();
    const isNew = !!state?.isGoing && CommonProxy.re.getIsDayFirst(CommonName.Cornucopia);
    return this.toggle(!!state?.diamond || isNew, this.prePath());
  }
}

class RPCornucopiaCtrl extends RPFnCtrl {
  override readonly follows: Follows<RPCornucopiaCtrl> = {
    throttle: ['TreasurePotInfo', 'TreasurePotGain', 'TreasurePotBuyBc', savedKey(CommonName.Cornucopia)],
  };
  protected readonly fn = new RPCornucopiaFn(this, eFnId.Cornucopia);
}

export const cornucopiaCtrl = new RPCornucopiaCtrl();

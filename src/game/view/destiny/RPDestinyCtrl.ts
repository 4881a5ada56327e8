/** Badges of the destiny screen (天命): one for each lasting bonus whose daily reward the player can claim. */
import { eFnId } from '../../../core/defs/eFnId';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { DestinyRefMgr } from '../../../model/destiny/DestinyRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Keeps one badge path for each lasting bonus, built from the path of the function and the bonus's
 * `refId`. `DestinyCtrl` names the server messages that matter and answers them with a throttled
 * check, while `DestinyFn` does the checking.
 */
class DestinyFn extends RPBaseFn {
  protected override onCheck() {
    // Goes through all bonuses, including those without a waiting reward, so that a claimed bonus
    // loses its badge.
    for (const { refId } of DestinyRefMgr.it.getDestinyPrivigeRefs())
      this.toggle(DestinyProxy.re.isDestinyPrivigeRed(refId), RPPathMgr.p2(this.prePath(), refId));
    return true;
  }
}

class DestinyCtrl extends RPFnCtrl {
  /**
   * The key is the name of the method below that handles the listed messages, so the two must be
   * renamed together.
   */
  override readonly follows: Follows<DestinyCtrl> = {
    throttleDestinyPrivige: ['DestinyPrivilegeBuy', 'DestinyPrivilegeDailyReward', 'DestinyInfo'],
  };
  protected readonly fn = new DestinyFn(this, eFnId.DestinyPrivige);

  throttleDestinyPrivige() {
    this.throttle();
  }
}

export const RPDestinyCtrl = new DestinyCtrl();

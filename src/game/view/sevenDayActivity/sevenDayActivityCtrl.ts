/**
 * Badge (red dot) of the seven-day festival (七日庆典) on the city screen, shown while the player can claim a reward for a
 * task or for points.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { SevenDayActivityDyProxy } from '../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import { type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

const { sevenDayActivity } = eFnId;

/** `onCheck` changes nothing, because `SevenDayActivityCtrl` sets the badge whenever the server sends data. */
class SevenDayActivityFn extends RPBaseFn<SevenDayActivityCtrl> {
  protected override onCheck() {
    return true;
  }
}

class SevenDayActivityCtrl extends RPFnCtrl {
  override readonly follows: Follows<SevenDayActivityCtrl> = {
    checkFromMainRead: [
      'SevenDayActivityInfo',
      'SevenDayActivityPurchaseGift',
      'SevenDayActivityTaskBc',
      'SevenDayActivityTaskReward',
      'SevenDayActivityActiveReward',
    ],
    checkFromServer: [serverBadge(CmdRedPointType.SevenDayActivityRed)],
  };
  protected readonly fn = new SevenDayActivityFn(this, sevenDayActivity);

  check() {
    this.fn.check();
  }

  checkFromMainRead() {
    this.show(SevenDayActivityDyProxy.re.getSevenDayVO().checkDayTabAllFinish());
  }

  checkFromServer({ show }: CmdRedPointVO) {
    this.show(show);
  }

  private show(isOn: boolean) {
    this.fn.toggle(isOn, this.fn.prePath());
  }
}

export const sevenDayActivityCtrl = new SevenDayActivityCtrl();

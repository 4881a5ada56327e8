/** Badge (red dot) of the fortune teller (祈福运势), shown until the player has asked for today's prediction. */
import { eFnId } from '../../../core/defs/eFnId';
import { BlessLotteryMgr } from '../../../model/blessLottery/BlessLotteryMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class BlessLotteryFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(BlessLotteryMgr.it.isShowRp, this.prePath());
  }
}

class BlessLotteryCtrl extends RPFnCtrl {
  override readonly follows: Follows<BlessLotteryCtrl> = {
    throttle: ['BlessLotteryInfo', 'BlessLottery', 'BlessLotteryActiveBc'],
  };
  protected readonly fn = new BlessLotteryFn(this, eFnId.blessLottery);
}

export const blessLotteryCtrlFn = new BlessLotteryCtrl();

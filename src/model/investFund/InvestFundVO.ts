/** A fund that the player has bought. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import { InvestFundTypeRefMgr } from './InvestFundTypeRefMgr';

export class InvestFundVO extends BaseMsgVO {
  declare refId: number;
  /** So many of its days have been paid. */
  declare day: number;
  declare rewardTime: number;

  getInvestFundTypeRef() {
    return InvestFundTypeRefMgr.it.getInvestFundTypeRef(this.refId);
  }

  get isPaidToday() {
    return TimerUtils.isSameDay(this.rewardTime);
  }

  /** No day is left. */
  get isFinished() {
    return !InvestFundTypeRefMgr.it.getInvestFundTaskRef(this.refId, this.day + 1);
  }
}

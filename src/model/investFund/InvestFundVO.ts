/** Dividend fund (商股分红) that the player has bought. It gives the player one reward a day. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import { InvestFundTypeRefMgr } from './InvestFundTypeRefMgr';

export class InvestFundVO extends BaseMsgVO {
  declare refId: number;
  /** How many daily rewards the player has claimed. */
  declare day: number;
  /** When the player last claimed a reward. */
  declare rewardTime: number;

  getInvestFundTypeRef() {
    return InvestFundTypeRefMgr.it.getInvestFundTypeRef(this.refId);
  }

  get isPaidToday() {
    return TimerUtils.isSameDay(this.rewardTime);
  }

  /** True if the player has claimed all rewards. */
  get isFinished() {
    return !InvestFundTypeRefMgr.it.getInvestFundTaskRef(this.refId, this.day + 1);
  }
}

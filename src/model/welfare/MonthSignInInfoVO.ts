/** The player's progress in the monthly sign-in (每日签到): one reward a day. Players can pay for missed days. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { CmdMonthSignInInfoRspMsg } from '../../gen/proto/signIn_pb';
import { MonthSignInRefMgr } from './MonthSignInRefMgr';

export class MonthSignInInfoVO extends BaseMsgVO {
  /** True if the player has made today's free sign-in. */
  declare signIn: boolean;
  /**
   * Id of the day whose reward the player gets for today's free sign-in. If the player has missed days, this is the
   * first missed one.
   */
  declare todayRefId: number;
  /** Id of the last day for which the player has signed in, 0 for none. */
  declare currRefId: number;
  /** Id of the current day. Rewards for later days can't be claimed yet. */
  declare progressRefId: number;
  /** State of today's second sign-in, from `eMonthSignlnSignInAgain`. Any payment today makes it available. */
  declare signInAgain: number;

  setMonthSignInInfoVO(message: CmdMonthSignInInfoRspMsg) {
    this.copySrc(message);
  }

  getMonthSignInRefs() {
    return MonthSignInRefMgr.it.roundOf(this.progressRefId);
  }

  /**
   * Number of missed days that the player has paid for today. The free sign-in was for day `todayRefId`, and the
   * payments were for the days after it, up to `currRefId`.
   */
  get madeUp() {
    return this.currRefId && this.currRefId - this.todayRefId;
  }
}

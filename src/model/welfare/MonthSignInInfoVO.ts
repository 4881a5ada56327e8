/** The player's progress in the monthly sign-in (每日签到): one reward a day. Players can pay for missed days. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { CmdMonthSignInInfoRspMsg } from '../../gen/proto/signIn_pb';
import { MonthSignInRefMgr } from './MonthSignInRefMgr';

export class MonthSignInInfoVO extends BaseMsgVO {
  /** True if the player has made today's free sign-in. */
  declare signIn: boolean;
  /** Id of the day whose reward the player gets for today's free sign-in. */
  declare todayRefId: number;
  /** Id of the last day for which the player has signed in, 0 for none. */
  declare currRefId: number;
  /** Id of the current day. Players can still sign in for missed days up to this one. */
  declare progressRefId: number;
  /** State of today's second sign-in, from `eMonthSignlnSignInAgain`. Any payment today makes it available. */
  declare signInAgain: number;

  setMonthSignInInfoVO(message: CmdMonthSignInInfoRspMsg) {
    this.copySrc(message);
  }

  getMonthSignInRefs() {
    return MonthSignInRefMgr.it.roundOf(this.progressRefId);
  }

  /** How often the player has paid today to sign in for a missed day. The price rises each time. */
  get madeUp() {
    return this.currRefId && this.currRefId - this.todayRefId;
  }
}

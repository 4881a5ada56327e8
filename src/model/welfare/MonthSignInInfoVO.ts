/** How far the player is with this month's sign-in. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';
import type { CmdMonthSignInInfoRspMsg } from '../../gen/proto/signIn_pb';
import { MonthSignInRefMgr } from './MonthSignInRefMgr';

export class MonthSignInInfoVO extends BaseMsgVO {
  /** Today's free sign-in is done. */
  declare signIn: boolean;
  /** The day that today's free sign-in fills. */
  declare todayRefId: number;
  /** The last day signed, 0 before the first. */
  declare currRefId: number;
  /** How far the calendar is: days up to it can be made up for. */
  declare progressRefId: number;
  /** One of `eMonthSignlnSignInAgain`. */
  declare signInAgain: number;

  setMonthSignInInfoVO(message: CmdMonthSignInInfoRspMsg) {
    this.copySrc(message);
  }

  getMonthSignInRefs() {
    return MonthSignInRefMgr.it.roundOf(this.progressRefId);
  }

  /** How many days were made up for today: each next one costs more. */
  get madeUp() {
    return this.currRefId && this.currRefId - this.todayRefId;
  }
}

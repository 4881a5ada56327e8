/**
 * Data table of the monthly sign-in (每日签到): the reward for each day. A new sign-in period starts every thirty days.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface MonthSignInRef {
  refId: number;
  /** Number of the day within its sign-in period, from 1 on. */
  sort: number;
  /** Item string, such as "1_100002_50" for 50 diamonds. The screen shows only its first item. */
  reward: string;
}

/** Days in each sign-in period. */
export const ROUND = 30;

export class MonthSignInRefMgr {
  static get it() {
    return single(this);
  }

  private readonly days = RefLoader.it.gainDict<MonthSignInRef>('MonthSignInRef');

  getMonthSignInRefById(refId: number) {
    return this.days.get(refId);
  }

  /** Returns all days of the sign-in period to which the day `refId` belongs. */
  roundOf(refId: number) {
    const round = (id: number) => Math.floor((id - 1) / ROUND);
    return this.days.values().filter((day) => round(day.refId) === round(refId));
  }
}

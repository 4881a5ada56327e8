/** Data table of the monthly sign-in (每日签到): the reward for each day. Periods of thirty days follow each other. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface MonthSignInRef {
  refId: number;
  /** Number of the day in its period, from 1 on. */
  sort: number;
  /** Item string, such as "1_100002_50" for 50 diamonds. The screen shows only its first item. */
  reward: string;
}

/** Days in each period. */
export const ROUND = 30;

export class MonthSignInRefMgr {
  static get it() {
    return single(this);
  }

  private readonly days = RefLoader.it.gainDict<MonthSignInRef>('MonthSignInRef');

  getMonthSignInRefById(refId: number) {
    return this.days.get(refId);
  }

  /** Returns all days of the period to which this day belongs. */
  roundOf(refId: number) {
    const round = (id: number) => Math.floor((id - 1) / ROUND);
    return this.days.values().filter((day) => round(day.refId) === round(refId));
  }
}

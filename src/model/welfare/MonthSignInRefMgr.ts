/** The days of the monthly sign-in: thirty make a round, and the rounds follow each other. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface MonthSignInRef {
  refId: number;
  /** Its place in the round, from 1. */
  sort: number;
  /** As an item string; the first item is the day's reward. */
  reward: string;
}

export const ROUND = 30;

export class MonthSignInRefMgr {
  static get it() {
    return single(this);
  }

  private readonly days = RefLoader.it.gainDict<MonthSignInRef>('MonthSignInRef');

  getMonthSignInRefById(refId: number) {
    return this.days.get(refId);
  }

  /** The round that holds a day. */
  roundOf(refId: number) {
    const round = (id: number) => Math.floor((id - 1) / ROUND);
    return this.days.values().filter((day) => round(day.refId) === round(refId));
  }
}

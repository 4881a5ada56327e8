/** The cards that are bought once and bring something for as long as they last. */
import { single } from '../../framework/single';
import type { eMonthCardType } from '../defs/eMonthCardType';
import { RefLoader } from './RefLoader';

export interface MonthlyCardRef {
  refId: eMonthCardType;
  name: string;
  productId: number;
  /** Another purchase of the same card, 0 for none, and how long that lasts. */
  productId2?: number;
  days2?: number;
  /** How long one purchase lasts; 0 for ever. */
  days: number;
  /** What comes with the purchase, as an item string. */
  mainReward: string;
  /** What comes every day. */
  dailyReward?: string;
  /** From this day of the server on it is sold; the first one is 1. */
  opendays?: number;
  /** Its privileges: with markup, or separated by "_" for the card for life. */
  desc: string;
  /** The same in few words, separated by "<br>". */
  desc1?: string;
  /** A vehicle that stands in place of the card's figure. */
  showTalent?: number;
  /** What it adds to the income of all shops, in ten-thousandths. */
  makeMoneyEffect?: number;
  /** What it changes, by item: the second number is the item, the fourth the change in ten-thousandths. */
  effect: readonly (readonly number[])[];
}

/** When a card is offered by itself. */
export interface MonthlyCardPushRef {
  refId: eMonthCardType;
  /** Only beyond this story stage. */
  pushStage: number;
  /** Whoever passes this one is offered it. */
  passStage: number;
  /** The least that was charged today. */
  rechargeAmount: number;
  dailyPushLimit: number;
  pushLimit: number;
}

export class MonthlyCardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<MonthlyCardRef>('MonthlyCardRef');
  private readonly pushes = RefLoader.it.gainDict<MonthlyCardPushRef>('MonthlyCardPushRef');

  getMonthlyCardRefById(refId: number) {
    return this.rows.get(refId);
  }

  getMonthlyCardPushRef() {
    return [...this.pushes.values()];
  }

  getMonthlyCardPushRefById(refId: number) {
    return this.pushes.get(refId);
  }
}

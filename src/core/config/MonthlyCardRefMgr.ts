/** The cards that are bought once and bring something for as long as they last. */
import { single } from '../../framework/single';
import type { eMonthCardType } from '../defs/eMonthCardType';
import { RefLoader } from './RefLoader';

export interface MonthlyCardRef {
  refId: eMonthCardType;
  name: string;
  productId: number;
  /** How long one purchase lasts; 0 for ever. */
  days: number;
  /** What comes with the purchase, as an item string. */
  mainReward: string;
  /** Its privileges, separated by "_". */
  desc: string;
  /** What it changes, by item: the second number is the item, the fourth the change in ten-thousandths. */
  effect: readonly (readonly number[])[];
}

/** When a card is offered by itself. */
export interface MonthlyCardPushRef {
  refId: eMonthCardType;
  /** Only beyond this story stage. */
  pushStage: number;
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

  getMonthlyCardPushRefById(refId: number) {
    return this.pushes.get(refId);
  }
}

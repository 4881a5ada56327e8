/** Data tables of monthly cards: players buy a card once and get daily rewards and bonuses while it lasts. */
import { single } from '../../framework/single';
import type { eMonthCardType } from '../defs/eMonthCardType';
import { RefLoader } from './RefLoader';

export interface MonthlyCardRef {
  refId: eMonthCardType;
  name: string;
  productId: number;
  /** Id of a second product: the same card, but it lasts `days2` days. Missing if the card has only one product. */
  productId2?: number;
  days2?: number;
  /** Days that one purchase lasts; 0 if the card never ends. */
  days: number;
  /** Reward for buying the card, such as "1_100002_50" for 50 diamonds. */
  mainReward: string;
  /** Reward that the player can claim each day, such as "1_100002_50" for 50 diamonds. */
  dailyReward?: string;
  /** Day from which the card is sold; the day on which the server opened is 1. */
  opendays?: number;
  /** Benefits of the card, as markup. For `eMonthCardType.lifePrivilege`, "_" separates the lines. */
  desc: string;
  /** Short texts about the benefits, joined by "<br>". */
  desc1?: string;
  /** Id of the vehicle that belongs to the card. A card with a vehicle is shown without the picture of a character. */
  showTalent?: number;
  /** Bonus on the income of all the player's shops, in ten-thousandths. */
  makeMoneyEffect?: number;
  /**
   * How the card changes prices and rewards in the story. In an entry such as [1, 100001, 0, -2000], 100001 is the item
   * that the player pays or gets, and -2000 is the change in ten-thousandths.
   */
  effect: readonly (readonly number[])[];
}

/** Conditions under which the client offers a card without being asked. */
export interface MonthlyCardPushRef {
  refId: eMonthCardType;
  /** The card is offered only to players who are past this stage of the story. */
  pushStage: number;
  /** The card is offered when the player passes this stage of the story. */
  passStage: number;
  /** Diamonds that the player must have bought today before the card is offered. */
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

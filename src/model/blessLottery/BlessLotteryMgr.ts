/**
 * Data tables of the fortune teller (祈福运势), and the player's fortune and blessing for today.
 * A blessing gives additional rewards for one kind of action, such as hiring workers.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { ItemVO } from '../item/ItemVO';

/** Fortune that the fortune teller can predict. */
export interface BlessLotteryRef {
  refId: number;
  /** Topic of the player's question to the fortune teller: 1 for wealth, 2 for work, 3 for relationships. */
  type: number;
  /** Degree of luck; 1 is the best. Each degree has its own picture. */
  resultType: number;
  typeName: string;
  title: string;
  name: string;
  desc: string;
}

export interface BlessLotteryBuffRef {
  refId: number;
  buffType: number;
  /** Message that appears when this blessing (a bonus for one day) gives a reward. */
  title: string;
  name: string;
  /** Description of the blessing. "{0}" is replaced by `dayTimes`. */
  desc: string;
  /** How many times a day this blessing can give a reward. */
  dayTimes: number;
}

export class BlessLotteryMgr {
  static get it() {
    return single(this);
  }

  lotteryRefId = 0;
  buffRefId = 0;
  buffType = 0;
  /** How many times today's blessing has given a reward. */
  dayTimes = 0;
  rewards: ItemVO[] = [];

  private readonly fortunes = RefLoader.it.gainDict<BlessLotteryRef>('BlessLotteryRef');
  private readonly blessings = RefLoader.it.gainDict<BlessLotteryBuffRef>('BlessLotteryBuffRef');

  getBlessLotteryRef(refId: number) {
    return this.fortunes.get(refId);
  }

  getBlessLotteryBuffRef(buffRefId: number, buffType: number) {
    const row = this.blessings.get(buffRefId);
    return row?.buffType === buffType ? row : null;
  }

  /** True if the player hasn't asked the fortune teller today. */
  get isShowRp() {
    return !this.lotteryRefId;
  }

  clear() {
    this.lotteryRefId = this.buffRefId = this.buffType = this.dayTimes = 0;
    this.rewards = [];
  }
}

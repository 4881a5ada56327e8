/** Today's fortune and its blessing. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { ItemVO } from '../item/ItemVO';

/** A fortune that can be told. */
export interface BlessLotteryRef {
  refId: number;
  /** What she asks for, from 1 to 3. */
  type: number;
  /** From 1 for the best; it has its own picture. */
  resultType: number;
  typeName: string;
  title: string;
  name: string;
  desc: string;
}

export interface BlessLotteryBuffRef {
  refId: number;
  buffType: number;
  /** Told when it comes true. */
  title: string;
  name: string;
  /** "{0}" stands for its uses a day. */
  desc: string;
  dayTimes: number;
}

export class BlessLotteryMgr {
  static get it() {
    return single(this);
  }

  lotteryRefId = 0;
  buffRefId = 0;
  buffType = 0;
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

  /** A fortune can still be told today. */
  get isShowRp() {
    return !this.lotteryRefId;
  }

  clear() {
    this.lotteryRefId = this.buffRefId = this.buffType = this.dayTimes = 0;
    this.rewards = [];
  }
}

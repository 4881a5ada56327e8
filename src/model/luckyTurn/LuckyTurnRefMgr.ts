/** The tables of one wheel, as they were when it was first asked for, and what the player has in it. */
import type { CmdLuckyTurnInfo } from '../../gen/proto/luckyTurn_pb';
import { ActivityState } from '../activity/ActivityState';

export interface WheelPrices {
  oneCost: string;
  tenCost: string;
  oneItemCost: string;
  tenItemCost: string;
}

export interface LuckyTurnConfigRef extends WheelPrices {
  fnRefid: number;
  /** So many turns may be paid with the currency. */
  maxNum: number;
  imgBg: string;
  imgTitle: string;
  spine: string;
  pos: string;
  /** The contest across servers in which turns count. */
  kfRefId: number;
}

/** A slot of a wheel. */
export interface WheelPrize {
  refId: number;
  reward: string;
  /** Above 0 for a great one. */
  bigReward: number;
  weight: number;
}

export interface LuckyTurnProcessRewardRef {
  refId: number;
  turn: number;
  /** So many turns. */
  count: number;
  reward: string;
}

export interface LuckyTurnShopRef {
  refId: number;
  cost: string;
  limit: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    luckyTurnConfigRef: LuckyTurnConfigRef;
    luckyTurnLotteryRef: WheelPrize;
    luckyTurnProcessRewardRef: LuckyTurnProcessRewardRef;
    luckyTurnShopRef: LuckyTurnShopRef;
  }
}

export class LuckyTurnRefMgr extends ActivityState {
  turns: CmdLuckyTurnInfo | null = null;
  private config: LuckyTurnConfigRef | undefined;
  private prizes: readonly WheelPrize[] = [];

  override get fnId() {
    return Number(this.getConfig()?.fnRefid ?? 0);
  }

  getConfig() {
    this.config ??= this.rows('luckyTurnConfigRef')[0];
    return this.config;
  }

  getLotteryRefs() {
    if (!this.prizes.length) this.prizes = this.rows('luckyTurnLotteryRef');
    return this.prizes;
  }

  getProcessRewardRefs(turn: number) {
    return this.rows('luckyTurnProcessRewardRef').filter((row) => row.turn === turn);
  }
}

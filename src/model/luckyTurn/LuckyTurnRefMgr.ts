/** State and data tables of a lucky wheel, which players spin for prizes. The game has two: 幸运转盘 and 名士转盘. */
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
  /** How many spins players can pay for with diamonds during the activity. */
  maxNum: number;
  imgBg: string;
  imgTitle: string;
  spine: string;
  pos: string;
  /** Id of the cross-server contest that ranks players by their spins. */
  kfRefId: number;
}

/** Slot of a wheel, with its reward. */
export interface WheelPrize {
  refId: number;
  reward: string;
  /** Above 0 for the best rewards. */
  bigReward: number;
  weight: number;
}

export interface LuckyTurnProcessRewardRef {
  refId: number;
  turn: number;
  /** Number of spins after which the player can claim the reward. */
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

/**
 * Data tables of product development (研制坊): types of products, costs and rewards, and comics that show how products are
 * made.
 */
import { RefLoader } from '../../core/config/RefLoader';
import type { eComicTag } from '../../core/defs/eComicTag';
import type { eSpecialIndex } from '../../core/defs/eSpecialIndex';
import { single } from '../../framework/single';
import type { FinishCondition } from '../task/MainTaskRefMgr';

/** Type of product, such as soap. Its `id` is one of `eInvestmentType`. */
export interface InvestmentRef {
  id: number;
  name: string;
  /** Column of `InvestmentRewardRef` with the additional reward for this type of product. */
  specialIndex: eSpecialIndex;
  /**
   * Number of payments that the player must be able to afford to develop a product in one go. Only the row with ID 1 is
   * used, for all types of products.
   */
  times: number;
  /** Condition that unlocks this type of product; null if players can develop it from the start. */
  unlockCondition: FinishCondition | null;
  specialDesc: string;
}

/**
 * Costs and rewards of product development, by the player's merchant rank. Each reward column contains the items for
 * each quality, separated by "#", such as "1_100010_60#1_100010_90".
 */
export interface InvestmentRewardRef {
  identityRefId: number;
  reward: string;
  goldReward: string;
  expReward: string;
  connectionsReward: string;
  aurumReward: string;
  diamondReward: string;
  /** Reward that the player gets for each payment towards a new product. */
  onceReward: string;
  /** Coins for each payment towards a new product, as an item string such as "1_100001_100". */
  onceCost: string;
}

/** Picture of a comic. The player sees the comic while they pay for the development of a product. */
export interface InvestmentStepRef {
  /** Type of product. */
  id: number;
  /** Part of the comic to which the picture belongs. */
  comicGrid: eComicTag;
  /** Position of the picture in its part of the comic, starting at 1. */
  process: number;
  /** Number of payments for the new product during which the comic shows this picture. */
  clickCount: number;
  /** Replaces `clickCount` while the player develops their first product. */
  firstClickCount: number;
  /** Name of the picture's animation; empty if the picture doesn't move. */
  tip: string;
  progressEffectName: string;
  /** 1 if the animation lightens the picture below it. */
  mode: number;
  /** Names of further animations in the picture, joined by commas. */
  effect: string;
  /** 1 if the animations in `effect` lighten the picture below them. */
  effectMode: number;
}

/** Icon for products of one type and one quality. */
export interface InvestmentOrderRef {
  investmentRefId: number;
  order: number;
  imgIcon: string;
}

export class InvestmentRefMgr {
  static get it() {
    return single(this);
  }

  private readonly kinds = RefLoader.it.gainDict<InvestmentRef>('InvestmentRef', '${id}');
  private readonly rewards = RefLoader.it.gainDict<InvestmentRewardRef>('InvestmentRewardRef', '${identityRefId}');
  private readonly steps = RefLoader.it.gainDictArr<InvestmentStepRef>('InvestmentStepRef', '${id}');
  private readonly orders = RefLoader.it.gainDict<InvestmentOrderRef>(
    'InvestmentOrderRef',
    '${investmentRefId}_${order}',
  );

  getRef(id: number) {
    return this.kinds.get(id);
  }

  getRewardRef(identityRefId: number) {
    return this.rewards.get(identityRefId);
  }

  getStepRef(id: number): readonly InvestmentStepRef[] {
    return this.steps.get(id) ?? [];
  }

  getStepRefByArgs(id: number, comicGrid: number, process: number) {
    return this.getStepRef(id).find((row) => row.comicGrid === comicGrid && row.process === process) ?? null;
  }

  getOrderRef(investmentRefId: number, order: number) {
    return this.orders.get(`${investmentRefId}_${order}`);
  }
}

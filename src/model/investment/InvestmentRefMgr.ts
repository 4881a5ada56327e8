/** The tables of investment projects: the kinds of product, what they cost and bring, and their picture stories. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eComicTag } from '../../core/defs/eComicTag';
import type { eSpecialIndex } from '../../core/defs/eSpecialIndex';
import { single } from '../../framework/single';
import type { FinishCondition } from '../task/MainTaskRefMgr';

/** A kind of product, one of `eInvestmentType`. */
export interface InvestmentRef {
  id: number;
  name: string;
  /** The column of its own reward. */
  specialIndex: eSpecialIndex;
  /** Before a quick run she needs money for so many injections. */
  times: number;
  /** None for what can be developed from the start. */
  unlockCondition: FinishCondition | null;
  specialDesc: string;
}

/** By the player's rank. All rewards have a part for each quality, joined by "#". */
export interface InvestmentRewardRef {
  identityRefId: number;
  reward: string;
  goldReward: string;
  expReward: string;
  connectionsReward: string;
  aurumReward: string;
  diamondReward: string;
  /** Of one injection. */
  onceReward: string;
  /** Of one injection, as an item string. */
  onceCost: string;
}

/** A picture of the story that a project goes through while money flows. */
export interface InvestmentStepRef {
  /** The kind of product. */
  id: number;
  comicGrid: eComicTag;
  /** From 1 in each grid. */
  process: number;
  /** Injections that it takes. */
  clickCount: number;
  /** The same as long as she has never finished a project. */
  firstClickCount: number;
  tip: string;
  progressEffectName: string;
  /** 1 lights up what lies below. */
  mode: number;
  /** Further skeletons, joined by commas. */
  effect: string;
  effectMode: number;
}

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

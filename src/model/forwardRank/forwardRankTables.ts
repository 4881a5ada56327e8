/** The tables of the forward rank. */
export interface ForwardRankConfigRef {
  refId: number;
  /** Its rules. */
  desc: string;
  oneLotteryCost: string;
  tenLotteryCost: string;
  /** What each draw adds to the draw score. */
  lotteryScore: number;
  /** What is disclosed of the turntable's chances; empty for nothing. */
  probability: string;
  /** What items score when they are used: "201360_10&201361_50". */
  costItemScore: string;
  /** The item that is counted as it is spent, and the jump to where that can be done. */
  costItem: number;
  costFnId: number;
  /** How many places the draw rank shows. */
  lotteryRankCount: number;
}

export interface ForwardTierRef {
  refId: number;
  reward: string;
}

export interface ForwardScoreRef extends ForwardTierRef {
  needScore: number;
}

export interface ForwardPayRef extends ForwardTierRef {
  needVipExp: number;
  /** The words before the amount and after it, with "#" between. */
  desc: string;
}

export interface ForwardCostRef extends ForwardTierRef {
  needCount: number;
}

export interface ForwardSlotRef extends ForwardTierRef {
  weight: number;
  /** Above 0 for the great prizes. */
  bigReward: number;
}

/** Prices are item strings: the former one, and today's. */
export interface ForwardSaleRef extends ForwardTierRef {
  name: string;
  buyLimit: number;
  vipLevel: number;
  originPrice: string;
  nowPrice: string;
}

export interface ForwardBenefitRef extends ForwardSaleRef {
  /** In tenths of the price. */
  ratio: number;
}

declare global {
  interface ActivityTables {
    forwardRankConfigRef: ForwardRankConfigRef;
    forwardRankScoreRef: ForwardScoreRef;
    forwardRankLotteryRef: ForwardSlotRef;
    forwardRankLotteryProcessRef: ForwardScoreRef;
    forwardRankSpecialBuyRef: ForwardSaleRef;
    forwardRankFlashSaleRef: ForwardSaleRef;
    forwardRankAccPayRef: ForwardPayRef;
    forwardRankAccCostRef: ForwardCostRef;
    forwardRankBenefitRef: ForwardBenefitRef;
  }
}

/** Data tables of the token contest (进取榜), where players use tokens to score points. */
export interface ForwardRankConfigRef {
  refId: number;
  /** Rules of the contest, shown to the player. */
  desc: string;
  /** Price of one spin of the prize wheel, such as "1_100002_50" for 50 diamonds. */
  oneLotteryCost: string;
  /** Price of ten spins of the prize wheel, such as "1_100002_50" for 50 diamonds. */
  tenLotteryCost: string;
  /** Points that each spin of the prize wheel gives. */
  lotteryScore: number;
  /**
   * Weight of each prize on the wheel, such as "10,5,1". If this text is empty, the button that shows the chances is
   * hidden.
   */
  probability: string;
  /** Items that give points when they are used, with the points for each: "201360_10&201361_50". */
  costItemScore: string;
  /** ID of the item, such as diamonds, that players have to spend to get rewards. */
  costItem: number;
  /** ID of a link (`eGetWay`) to a screen where the player can spend the item `costItem`. */
  costFnId: number;
  /** Number of ranks that the prize wheel's leaderboard shows. */
  lotteryRankCount: number;
}

export interface ForwardTierRef {
  refId: number;
  reward: string;
}

export interface ForwardScoreRef extends ForwardTierRef {
  needScore: number;
}

/** Reward for paying enough real money during the token contest. */
export interface ForwardPayRef extends ForwardTierRef {
  needVipExp: number;
  /** Text with "#" in place of the amount that has to be paid. */
  desc: string;
}

/** Reward for spending enough of a certain item, such as diamonds (`costItem` in `ForwardRankConfigRef`). */
export interface ForwardCostRef extends ForwardTierRef {
  needCount: number;
}

/** Prize of the prize wheel. */
export interface ForwardSlotRef extends ForwardTierRef {
  weight: number;
  /** Above 0 if the prize is one of the best. */
  bigReward: number;
}

/** Discounted pack. Its prices are texts such as "1_100002_50" for 50 diamonds. */
export interface ForwardSaleRef extends ForwardTierRef {
  name: string;
  buyLimit: number;
  vipLevel: number;
  originPrice: string;
  nowPrice: string;
}

export interface ForwardBenefitRef extends ForwardSaleRef {
  /** New price as tenths of the old price: 3 means 30 %. */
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

/** Lists of rewards in the club for paying players (贵客雅集). */
export enum eHouseElite {
  /** Rewards for today's payments. */
  HouseElite1 = 1,
  /** Rewards for all payments during the activity. */
  HouseElite2 = 2,
  /** Pieces of a suit, for all payments during the activity. */
  HouseElite3 = 3,
  /** A few large rewards, for all payments during the activity. */
  HouseElite4 = 4,
}

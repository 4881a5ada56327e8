/** Lists of rewards in the club for paying players (贵客雅集). */
export enum eHouseElite {
  /** Rewards for the sum of today's payments. */
  HouseElite1 = 1,
  /** Rewards for the sum of all payments during the activity. */
  HouseElite2 = 2,
  /** Pieces of a suit, which the player gets when the payments during the activity add up to certain sums. */
  HouseElite3 = 3,
  /** A few large rewards, for the sum of all payments during the activity. */
  HouseElite4 = 4,
}

/** Lists of rewards in the club for paying players (贵客雅集). */
export enum eHouseElite {
  /** Rewards for players whose payments today add up to certain sums. */
  HouseElite1 = 1,
  /** Rewards for players whose payments during the activity add up to certain sums. */
  HouseElite2 = 2,
  /** Pieces of a suit of clothes, for players whose payments during the activity add up to certain sums. */
  HouseElite3 = 3,
  /** A few large rewards for players whose payments during the activity add up to high sums. */
  HouseElite4 = 4,
}

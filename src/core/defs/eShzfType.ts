/** Tabs of the fortune festival, a timed activity (四海招福). */
export enum eShzfType {
  /** Rewards for tasks. */
  shzfType1 = 1,
  /** Rewards for spent diamonds. */
  shzfType2 = 2,
  /** Items that the player can buy, or get in exchange for other items. */
  shzfType3 = 3,
  /** Rewards for the number of days on which the player has paid. */
  shzfType4 = 4,
  /** Rewards that players claim when their payments during the festival reach certain totals. */
  shzfType5 = 5,
}

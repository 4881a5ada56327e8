/** Additional reward that one type of developed product gives: a column of the data table `InvestmentRewardRef`. */
export enum eSpecialIndex {
  /** Column `goldReward`: silver. */
  specialIndex1 = 1,
  /** Column `expReward`: renown. */
  specialIndex2 = 2,
  /** Column `connectionsReward`: letters of recommendation (荐书). */
  specialIndex3 = 3,
  /** Column `aurumReward`: coins. */
  specialIndex4 = 4,
  /** Column `diamondReward`: diamonds. */
  specialIndex5 = 5,
}

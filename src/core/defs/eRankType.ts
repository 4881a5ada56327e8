/** The groups of rank boards. */
export enum eRankType {
  /** Those of the rank screen. */
  None = 0,
  /** Those of the buildings. */
  Industry = 1,
}

/**
 * Screen on which a leaderboard is shown. The values are those of the column `type` in the data table `RankSortRef`.
 */
export enum eRankType {
  /** The main leaderboards screen. */
  None = 0,
  /** Dialog with leaderboards for the players' shops. */
  Industry = 1,
}

/** Screen that shows a leaderboard: column `type` of the data table `RankSortRef`. */
export enum eRankType {
  /** The main leaderboards screen. */
  None = 0,
  /** Dialog with leaderboards for the players' shops. */
  Industry = 1,
}

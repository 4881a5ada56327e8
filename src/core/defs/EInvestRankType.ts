/** Leaderboards of the guild war (商会争锋). "Last" stands for last week. */
export enum EInvestRankType {
  InvestGuild = 0,
  InvestPersonal = 1,
  InvestLastGuild = 2,
  InvestLastPersonal = 3,
}

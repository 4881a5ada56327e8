/** The rank lists of the city war; those of last week are two further. */
export enum EInvestRankType {
  InvestGuild = 0,
  InvestPersonal = 1,
  InvestLastGuild = 2,
  InvestLastPersonal = 3,
}

/** Feature in which players use an item: column `functionType` of the data table `ItemRef`. */
export enum eFUNCTION_TYPE {
  DesignWorkshop = 1,
  GuildInvestBuild = 2,
  Farm = 3,
  Feast = 4,
}

/** The feature an item serves: the item table's "functionType" column. */
export enum eFUNCTION_TYPE {
  DesignWorkshop = 1,
  GuildInvestBuild = 2,
  Farm = 3,
  Feast = 4,
}

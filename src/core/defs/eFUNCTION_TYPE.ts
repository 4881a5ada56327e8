/**
 * Features in which players use certain items. The values are those of the column `functionType` in the data table
 * `ItemRef`.
 */
export enum eFUNCTION_TYPE {
  DesignWorkshop = 1,
  GuildInvestBuild = 2,
  Farm = 3,
  Feast = 4,
}

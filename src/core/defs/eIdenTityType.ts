/** Limits that rise with the player's level. The names are misleading. */
export enum eIdenTityType {
  /** Highest number of workers in a shop. The name `talent` is wrong. */
  talent = 1,
  /** Highest level that talents (staff members) can reach. The name `playerLevel` is wrong. */
  playerLevel = 2,
}

/** Limits that rise with the player's level. The names are misleading. */
export enum eIdenTityType {
  /** Highest number of workers in a shop. The name `talent` is wrong. */
  talent = 1,
  /** Highest level of talents (staff members), not of the player. */
  playerLevel = 2,
}

/** Limits that rise with the player's level. The names are misleading. */
export enum eIdenTityType {
  /** Highest number of workers in a shop. */
  talent = 1,
  /** Highest level of talents (staff members). */
  playerLevel = 2,
}

/**
 * Bonuses of privilege cards, which players buy with real money. Each value is an id in the data table
 * `PrivilegeEffectRef`.
 */
export enum ePrivilegeEffectRefId {
  /** Lets the player buy more visits per day to each famous character. Players get rewards for these visits. */
  Privige4 = 4,
  /**
   * Postcards refill over time up to a limit. This bonus raises the limit. Each visit to a famous character costs a
   * postcard.
   */
  Privige5 = 5,
  /**
   * Raises the number of postcards that the player can buy per day. Each visit to a famous character costs a postcard.
   */
  Privige6 = 6,
  /** Unlocks another team of talents (staff members) for the player's stalls. */
  Privige12 = 12,
  /** Raises the income of the player's stalls. */
  Privige14 = 14,
}

/**
 * Bonuses of privilege cards, which players buy with real money. Each value is an id in the data table
 * `PrivilegeEffectRef`.
 */
export enum ePrivilegeEffectRefId {
  /** How many more visits to each famous talent the player can buy per day. */
  Privige4 = 4,
  /** How many more postcards the player can have. Postcards are spent on visits to famous talents. */
  Privige5 = 5,
  /**
   * Raises the number of postcards that the player can buy per day. Postcards are spent on visits to famous talents.
   */
  Privige6 = 6,
  /** Unlocks another team of talents for the player's stalls. */
  Privige12 = 12,
  /** Raises the income of the player's stalls. */
  Privige14 = 14,
}

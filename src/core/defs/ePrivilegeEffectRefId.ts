/**
 * Bonuses of privilege cards, which players buy with real money. Each value is an id in the data table
 * `PrivilegeEffectRef`.
 */
export enum ePrivilegeEffectRefId {
  /** How many more visits to each famous talent the player can buy per day. */
  Privige4 = 4,
  /** Raises the limit of attempts to visit famous talents. */
  Privige5 = 5,
  /** How many more attempts to visit famous talents the player can buy per day. */
  Privige6 = 6,
  /** Unlocks another team of talents for the player's stalls. */
  Privige12 = 12,
  /** Raises the income of the player's stalls. */
  Privige14 = 14,
}

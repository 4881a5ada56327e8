/**
 * Bonuses of privilege cards, which players buy with real money. Each value is an id in the data table
 * `PrivilegeEffectRef`.
 */
export enum ePrivilegeEffectRefId {
  /** Additional visits to each famous talent that the player can buy per day. */
  Privige4 = 4,
  /** Raises the limit of attempts to visit famous talents. */
  Privige5 = 5,
  /** Additional attempts to visit famous talents that the player can buy per day. */
  Privige6 = 6,
  /** Unlocks another team for stalls. */
  Privige12 = 12,
  /** Raises the income of the player's stalls. */
  Privige14 = 14,
}

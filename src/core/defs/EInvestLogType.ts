/** Logs of the guild war (商会争锋). */
export enum EInvestLogType {
  /** Events of the player's own teams: sent out, attacked, returned. */
  Invest = 1,
  /** Battles of all players. */
  Server = 2,
  /** Battles of the player. */
  My = 3,
}

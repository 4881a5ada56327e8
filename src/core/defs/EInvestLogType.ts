/** The logs of the city war. */
export enum EInvestLogType {
  /** The player's investments. */
  Invest = 1,
  /** All battles. */
  Server = 2,
  /** The player's battles. */
  My = 3,
}

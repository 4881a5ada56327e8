/** The state of a first-charge tier. */
export enum eFirstStatu {
  /** Not bought. */
  notReceive = 0,
  canReceive = 1,
  isReceive = 2,
}

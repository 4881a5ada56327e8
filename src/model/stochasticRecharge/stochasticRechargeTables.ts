/** The table that rewards for a day's recharge bring. */
export interface StochasticRechargeRef {
  refId: number;
  /** So much has to be recharged on its day; 0 for nothing that could be reached. */
  target: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    stochasticRechargeRef: StochasticRechargeRef;
  }
}

/** The one in force, for the client and for the server alike: each day the next, and round again. */
export const rowOfDay = (rows: readonly StochasticRechargeRef[], day: number) =>
  rows.length ? rows[(Math.max(1, day) - 1) % rows.length] : null;

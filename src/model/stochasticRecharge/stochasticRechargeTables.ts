/**
 * Data table of the daily payment goal (今日豪礼): the sum that players have to pay on each day, and the reward for it. The
 * server sends the table together with the activity.
 */
export interface StochasticRechargeRef {
  refId: number;
  /** Sum that the player has to pay on this day, in yuan. If it is 0, the reward can't be claimed. */
  target: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    stochasticRechargeRef: StochasticRechargeRef;
  }
}

/**
 * Returns the data row for a day of the activity. After the last data row, begins with the first again. Client and
 * server both use this function.
 */
export const rowOfDay = (rows: readonly StochasticRechargeRef[], day: number) =>
  rows.length ? rows[(Math.max(1, day) - 1) % rows.length] : null;

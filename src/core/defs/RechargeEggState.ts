/** The state of the recharge egg. */
export enum RechargeEggState {
  notLottery = 0,
  /** A ball is drawn and waits for a recharge. */
  isLottery = 1,
  /** The reward can be taken. */
  isRecharge = 2,
}

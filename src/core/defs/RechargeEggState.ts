/**
 * States of the payment multiplier (充值扭蛋), a prize draw. Players draw a number that multiplies the diamonds of their
 * next payment.
 */
export enum RechargeEggState {
  /** The player hasn't drawn a multiplier for their next payment yet. */
  notLottery = 0,
  /** The player has drawn a multiplier for the diamonds of their next payment, but hasn't paid yet. */
  isLottery = 1,
  /** The player has paid, and can claim the additional diamonds from the multiplier. */
  isRecharge = 2,
}

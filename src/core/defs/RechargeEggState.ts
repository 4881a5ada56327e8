/**
 * States of the payment multiplier (充值扭蛋), a prize draw. Players draw a number that multiplies the diamonds of their
 * next payment.
 */
export enum RechargeEggState {
  /** The player hasn't drawn a prize yet. Prizes are extra diamonds for the next payment. */
  notLottery = 0,
  /** The player has drawn a prize: extra diamonds for their next payment. They haven't made this payment yet. */
  isLottery = 1,
  /** The player has drawn a prize and made a payment, and can now claim the extra diamonds. */
  isRecharge = 2,
}

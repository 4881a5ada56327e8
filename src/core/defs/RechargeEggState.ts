/** States of the payment multiplier (充值扭蛋): the player draws a ball that multiplies the diamonds of a payment. */
export enum RechargeEggState {
  notLottery = 0,
  /** The player has drawn the ball that multiplies the diamonds of their next payment, but hasn't paid yet. */
  isLottery = 1,
  /** The player has paid and can claim the extra diamonds. */
  isRecharge = 2,
}

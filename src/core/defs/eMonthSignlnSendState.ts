/** Ways to claim a sign-in reward. There is one reward for each day. */
export enum eMonthSignlnSendState {
  /** Claims today's sign-in reward for free. */
  FREE_CHECK_IN = 1,
  /** Claims the sign-in reward of a missed day, at a price. */
  SUPPLEMENTARY_SIGNATURE = 2,
  /** Claims today's sign-in reward a second time, after a payment. */
  ONCE_AGAIN = 3,
}

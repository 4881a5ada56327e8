/** The ways to sign in for a day of the month. */
export enum eMonthSignlnSendState {
  FREE_CHECK_IN = 1,
  /** Makes up the next missed day. */
  SUPPLEMENTARY_SIGNATURE = 2,
  /** Once more, after a recharge. */
  ONCE_AGAIN = 3,
}

/** The ways to sign in by the month. */
export enum eMonthSignlnSendState {
  /** Today's, for free. */
  FREE_CHECK_IN = 1,
  /** Making up for a missed day. */
  SUPPLEMENTARY_SIGNATURE = 2,
  /** Once more, after paying something. */
  ONCE_AGAIN = 3,
}

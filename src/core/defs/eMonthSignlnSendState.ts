/** Ways to sign in for a daily reward. */
export enum eMonthSignlnSendState {
  /** Signs in for today, free of charge. */
  FREE_CHECK_IN = 1,
  /** Signs in for a missed day, at a price. */
  SUPPLEMENTARY_SIGNATURE = 2,
  /** Signs in for today once more, after a payment. */
  ONCE_AGAIN = 3,
}

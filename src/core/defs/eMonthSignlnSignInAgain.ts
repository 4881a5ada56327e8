/**
 * Whether the player can claim today's sign-in reward a second time. The server sends 0 until the player makes a
 * payment today.
 */
export enum eMonthSignlnSignInAgain {
  /** The player has made a payment today, and can claim today's sign-in reward a second time. */
  IS_CHECK_IN = 1,
  /** The player has claimed today's sign-in reward twice. */
  YI_CHECK_IN = 2,
}

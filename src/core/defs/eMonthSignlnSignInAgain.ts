/** State of today's second sign-in. The server sends 0 until the player makes a payment today. */
export enum eMonthSignlnSignInAgain {
  /** The player has made a payment today, and can now sign in a second time. */
  IS_CHECK_IN = 1,
  /** The player has signed in a second time today. */
  YI_CHECK_IN = 2,
}

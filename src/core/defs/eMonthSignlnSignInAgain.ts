/** State of today's second sign-in. The server sends 0 until the player makes a payment today. */
export enum eMonthSignlnSignInAgain {
  /** The player can sign in again. */
  IS_CHECK_IN = 1,
  /** The player has signed in again. */
  YI_CHECK_IN = 2,
}

/** Whether the extra sign-in after a recharge is still to be used. */
export enum eMonthSignlnSignInAgain {
  /** It waits. */
  IS_CHECK_IN = 1,
  /** It was used. */
  YI_CHECK_IN = 2,
}

/** What has become of the day's second sign-in; 0 until she pays something. */
export enum eMonthSignlnSignInAgain {
  /** It waits. */
  IS_CHECK_IN = 1,
  /** It was used. */
  YI_CHECK_IN = 2,
}

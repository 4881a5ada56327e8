/** What can be done with a day of the month's sign-in. */
export enum eMonthSignlnState {
  NO_TO_RECEIVE = 0,
  SIGNAED = 1,
  CAN_RECEIVE = 2,
  /** It was missed, and comes next. */
  SIGNATURE = 3,
  /** Signed today: paying something brings its reward once more. */
  CONTINUE_RECEIVE = 4,
}

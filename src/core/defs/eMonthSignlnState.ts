/** State of a day in the calendar of sign-in rewards. */
export enum eMonthSignlnState {
  /** The day's reward can't be claimed yet. */
  NO_TO_RECEIVE = 0,
  /** The player has claimed the day's reward. */
  SIGNAED = 1,
  /** The player can claim the day's reward for free. */
  CAN_RECEIVE = 2,
  /** The player missed this day. They can still claim its reward, at a price. */
  SIGNATURE = 3,
  /** The player has claimed today's reward. After a payment, they can claim it a second time. */
  CONTINUE_RECEIVE = 4,
}

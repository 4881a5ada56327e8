/** State of a day in the calendar for the daily sign-in. */
export enum eMonthSignlnState {
  /** The reward can't be claimed yet. */
  NO_TO_RECEIVE = 0,
  /** The reward has been claimed. */
  SIGNAED = 1,
  /** The player can sign in for free. */
  CAN_RECEIVE = 2,
  /** The player has missed this day, and can now sign in for it at a price. */
  SIGNATURE = 3,
  /** The player has signed in today. After a payment, they can claim the same reward again. */
  CONTINUE_RECEIVE = 4,
}

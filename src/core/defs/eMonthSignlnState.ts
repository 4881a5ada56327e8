/** The state of a day of the monthly sign-in. */
export enum eMonthSignlnState {
  /** A later day. */
  NO_TO_RECEIVE = 0,
  /** Today, still to be signed. */
  CAN_RECEIVE = 1,
  /** The next missed day, to be made up. */
  SIGNATURE = 2,
  /** Signed. */
  SIGNAED = 3,
  /** Signed; a recharge allows to sign it again. */
  CONTINUE_RECEIVE = 4,
}

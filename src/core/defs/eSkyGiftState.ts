// biome-ignore-all lint/suspicious/noDuplicateEnumValues: two names for one state; the number maps back to the later one.
/** The state of a sky-gift reward. */
export enum eSkyGiftState {
  CAN_RECEIVE = 1,
  NO_TO_RECEIVE = 2,
  SIGNAED = 2,
}

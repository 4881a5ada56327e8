// biome-ignore-all lint/suspicious/noDuplicateEnumValues: one state has two names. Its number returns the later one.
/**
 * Whether the player can claim a reward of the sky gift activity. The number 2 stands for both other cases: "not yet"
 * and "already claimed".
 */
export enum eSkyGiftState {
  CAN_RECEIVE = 1,
  NO_TO_RECEIVE = 2,
  SIGNAED = 2,
}

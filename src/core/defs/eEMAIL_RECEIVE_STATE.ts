/** Whether the player has claimed the items in a message. */
export enum eEMAIL_RECEIVE_STATE {
  NOT_YET = 0,
  ALREADY = 1,
}

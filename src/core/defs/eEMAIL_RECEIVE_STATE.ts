/** Whether a letter's gift was taken. */
export enum eEMAIL_RECEIVE_STATE {
  NOT_YET = 0,
  ALREADY = 1,
}

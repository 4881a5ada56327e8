/** Whether a letter came with a gift. */
export enum eEMAIL_ACCESSORY_STATE {
  HAVE = 0,
  NONE = 1,
}

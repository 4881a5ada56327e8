/** Whether a message in the mailbox contains items. */
export enum eEMAIL_ACCESSORY_STATE {
  HAVE = 0,
  NONE = 1,
}

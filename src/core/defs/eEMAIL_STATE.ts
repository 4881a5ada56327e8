/** State of a message in the mailbox, as the server sends it. */
export enum eEMAIL_STATE {
  UNREAD = 0,
  READ = 1,
  /** The player has claimed the items in the message. */
  RECEIVE = 2,
}

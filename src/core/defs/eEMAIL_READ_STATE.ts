/** Whether the player has read a message in the mailbox. */
export enum eEMAIL_READ_STATE {
  UNREAD = 0,
  READ = 1,
}

/** Whether a letter was opened. */
export enum eEMAIL_READ_STATE {
  UNREAD = 0,
  READ = 1,
}

/** How far the player got with a letter. */
export enum eEMAIL_STATE {
  UNREAD = 0,
  READ = 1,
  /** Its gift is in the bag. */
  RECEIVE = 2,
}

/** The tabs of the chat window, by position. */
export enum eCHAT_TAB {
  /** All servers of the group. */
  KF = 0,
  WORLD = 1,
  GUILD = 2,
  SYSTEM = 3,
  PRIVATE = 4,
}

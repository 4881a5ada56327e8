/** Tabs of the chat screen, in their order. */
export enum eCHAT_TAB {
  /** Messages from players of several servers. */
  KF = 0,
  WORLD = 1,
  GUILD = 2,
  SYSTEM = 3,
  PRIVATE = 4,
}

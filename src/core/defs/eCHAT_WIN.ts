/** The window that a chat container sits in. */
export enum eCHAT_WIN {
  PRE = 0,
  WIN = 1,
}

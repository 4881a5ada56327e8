/** The arena entries that code names. */
export enum eArenaRefId {
  six = 6,
}

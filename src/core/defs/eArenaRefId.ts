/** Rows of the arena's data table that the code uses by name. */
export enum eArenaRefId {
  six = 6,
}

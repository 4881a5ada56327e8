/** Positions of a feature's button on the city screen. */
export enum EFnPos {
  None = 0,
  Top = 1,
  Left = 2,
  /** Column at the right edge of the screen. */
  Right = 3,
  Bottom = 4,
}

/** Where a function's entry sits. */
export enum EFnPos {
  None = 0,
  Top = 1,
  Left = 2,
  /** The main screen's right-hand column. */
  Right = 3,
  Bottom = 4,
}

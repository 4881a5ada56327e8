/**
 * Whether the special offers for a player's first payment have loaded. Otherwise, the city screen hides their button.
 */
export enum eActivityStatus {
  noData = 0,
  open = 1,
}

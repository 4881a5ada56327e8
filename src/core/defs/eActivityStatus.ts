/**
 * Whether the packs for the player's first payments have loaded. The city screen hides the button for them until then.
 */
export enum eActivityStatus {
  noData = 0,
  open = 1,
}

/**
 * `fixed` means that a factory always makes the same amount. With any other value, the amount grows with the player's
 * level.
 */
export enum eSuperFactoryType {
  fixed = 1,
}

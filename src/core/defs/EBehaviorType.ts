/** Actions of a character in a player's shop. */
export enum EBehaviorType {
  Move = 1,
  /** The character pays at the shop counter. */
  CheckOut = 2,
  Dialogue = 3,
}

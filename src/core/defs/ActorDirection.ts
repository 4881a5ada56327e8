/** Directions in which a character can face. */
export enum ActorDirection {
  Left = 1,
  Right = 2,
}

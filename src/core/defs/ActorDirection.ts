/** Which way a figure looks. */
export enum ActorDirection {
  Left = 1,
  Right = 2,
}

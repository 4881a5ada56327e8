/** Grades that the player can reach in a bargaining stage, from the lowest to the highest. */
export enum BargainStar {
  C = 1,
  B = 2,
  A = 3,
  S = 4,
  SS = 5,
}

/** Grades that the player can reach in a stage of the bargaining feature (带货), from the lowest to the highest. */
export enum BargainStar {
  C = 1,
  B = 2,
  A = 3,
  S = 4,
  SS = 5,
}

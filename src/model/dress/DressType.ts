/** Purposes for which players choose an outfit on the dress-up screen. */
export enum DressType {
  /** The player's own outfit, which is shown everywhere. */
  Normal = 1,
  /** An outfit contest, for example in the story. */
  Level = 2,
  /** The guild's night tour (夜游). */
  Noctivagant = 3,
  BuildingStar = 4,
  /** The auditions of the star tower. */
  BuildingNewStar = 5,
  BuildingStarTheatre = 6,
  /** An outfit contest in the star tower's theatre play. */
  BuildingStarLevel = 7,
  /** The fashion competition (时装大赛). */
  Fc = 8,
  Observatory = 9,
}

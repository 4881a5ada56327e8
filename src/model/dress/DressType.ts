/** Purposes for which players choose an outfit on the dress-up screen. */
export enum DressType {
  /** The player's own outfit, which is shown everywhere. */
  Normal = 1,
  /** An outfit contest, for example in the story. */
  Level = 2,
  /** Outfit for the guild's night tour (夜游), an evening walk with a theme. */
  Noctivagant = 3,
  BuildingStar = 4,
  /** Outfit for an audition in the star tower (造星楼), where players win theatre roles. */
  BuildingNewStar = 5,
  BuildingStarTheatre = 6,
  /** Outfit that is scored during a theatre play in the star tower (造星楼). */
  BuildingStarLevel = 7,
  /** The fashion competition (时装大赛). */
  Fc = 8,
  Observatory = 9,
}

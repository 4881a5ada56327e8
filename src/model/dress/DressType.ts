/** What an outfit is chosen for on the dress-up screen. */
export enum DressType {
  /** To be worn everywhere. */
  Normal = 1,
  /** A contest of the story. */
  Level = 2,
  /** The guild's night parade. */
  Noctivagant = 3,
  BuildingStar = 4,
  BuildingNewStar = 5,
  BuildingStarTheatre = 6,
  BuildingStarLevel = 7,
  /** The fashion competition. */
  Fc = 8,
  Observatory = 9,
}

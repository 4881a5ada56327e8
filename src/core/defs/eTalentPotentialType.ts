/** Types of stars on the star maps of a talent (staff member). Each star that the player unlocks makes the talent stronger. */
export enum eTalentPotentialType {
  /** Small star. */
  STAR = 1,
  /** Large star. It also raises the talent's qualification. */
  STARS = 2,
  /** Last star of a map. It has the same effect as a large star. */
  STAR_MAP = 3,
}

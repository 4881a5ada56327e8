/** Types of stars on a talent's star maps. A talent (staff member) grows stronger with each unlocked star. */
export enum eTalentPotentialType {
  /** Small star. */
  STAR = 1,
  /** Large star, which also raises the talent's qualification (资质). */
  STARS = 2,
  /** Last star of a map. It has the same effect as a large star. */
  STAR_MAP = 3,
}

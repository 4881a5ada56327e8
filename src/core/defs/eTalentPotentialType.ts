/** Types of stars on a talent's star maps. A talent (staff member) grows stronger with each unlocked star. */
export enum eTalentPotentialType {
  /** Small star. */
  STAR = 1,
  /**
   * Large star. Like a small star, it strengthens the talent (staff member), and it also increases their
   * `qualification` (资质).
   */
  STARS = 2,
  /** Last star on the star map of a talent (staff member). It has the same effect as a large star. */
  STAR_MAP = 3,
}

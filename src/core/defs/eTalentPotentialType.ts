/** Types of stars on the star maps of talents (staff members). Each unlocked star makes the talent stronger. */
export enum eTalentPotentialType {
  /** Small star. */
  STAR = 1,
  /**
   * Large star. Like a small star, it makes a talent (staff member) stronger. It also raises the talent's aptitude
   * (`qualification`, 资质).
   */
  STARS = 2,
  /**
   * Last star on the star map of a talent (staff member). Like a large star, it makes the talent stronger and raises
   * the talent's aptitude.
   */
  STAR_MAP = 3,
}

/** The stars of a talent's potential. */
export enum eTalentPotentialType {
  /** An ordinary star. */
  STAR = 1,
  /** A breakthrough. */
  STARS = 2,
  /** The breakthrough that ends a map. */
  STAR_MAP = 3,
}

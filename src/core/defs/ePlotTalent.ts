/** Who speaks a line of a story dialogue. */
export enum ePlotTalent {
  /** The player. */
  right = 1,
  /** Another character. */
  left = 2,
  /** Narration. */
  not = 3,
  /** A choice. */
  option = 4,
  rightExclamation = 5,
  leftExclamation = 6,
}

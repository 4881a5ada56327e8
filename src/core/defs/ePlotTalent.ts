/** Speaker of a line in a story scene. The speaker's position decides how the line is drawn. */
export enum ePlotTalent {
  /** The player's character. */
  right = 1,
  /** Another character. */
  left = 2,
  /** No speaker: the line is narration. */
  not = 3,
  /** Answers from which the player chooses. */
  option = 4,
  /** The player's character, who exclaims something. */
  rightExclamation = 5,
  /** Another character, who exclaims something. */
  leftExclamation = 6,
}

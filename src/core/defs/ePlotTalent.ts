/** Speaker of a line in a story scene. The speaker's position decides how the line is drawn. */
export enum ePlotTalent {
  /** The player's character speaks. */
  right = 1,
  /** A character other than the player's. */
  left = 2,
  /** No speaker: the line is narration. */
  not = 3,
  /** Answers from which the player chooses. */
  option = 4,
  /** The player's character, who exclaims something. */
  rightExclamation = 5,
  /** Exclamation by a character other than the player's. */
  leftExclamation = 6,
}

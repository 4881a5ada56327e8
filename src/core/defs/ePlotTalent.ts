/** Who speaks a line in a story scene. This decides how the line looks on the screen. */
export enum ePlotTalent {
  /** The player's character speaks. */
  right = 1,
  /** The speaker is another character, not the player's. */
  left = 2,
  /** No speaker: the line is narration. */
  not = 3,
  /** Answers from which the player chooses. */
  option = 4,
  /** The player's character exclaims something. */
  rightExclamation = 5,
  /** A character other than the player's exclaims something. */
  leftExclamation = 6,
}

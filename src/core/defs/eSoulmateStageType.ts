/** Types of stages in the story chapters about a soulmate, a character whose affection the player wins. */
export enum eSoulmateStageType {
  /** Stage with a story scene. */
  plot = 1,
  /** Stage with an outfit contest. */
  reloading = 2,
}

/** Kinds of stages in the story. */
export enum MainlineLevelType {
  /** The player walks through the stage step by step. */
  Normal = 1,
  /** The player reads a story scene. */
  Dialog = 2,
  /** Outfit contest. */
  Clothes = 3,
}

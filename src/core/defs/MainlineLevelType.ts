/** Kinds of stages, which are the levels of the story. */
export enum MainlineLevelType {
  /** The player's character walks from one story event to the next, up to a boss battle. */
  Normal = 1,
  /** The player reads a story scene. */
  Dialog = 2,
  /** Outfit contest, in which the player's clothes are scored. */
  Clothes = 3,
}

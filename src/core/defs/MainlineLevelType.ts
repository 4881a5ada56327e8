/** The kinds of story level. */
export enum MainlineLevelType {
  /** Walked step by step. */
  Normal = 1,
  Dialog = 2,
  Clothes = 3,
}

/** Types of stages in a soulmate's chapters. */
export enum eSoulmateStageType {
  /** The player reads a story scene. */
  plot = 1,
  /** The player passes an outfit contest. */
  reloading = 2,
}

/** Types of stages in a soulmate's chapters. */
export enum eSoulmateStageType {
  /** Stage with a story scene. */
  plot = 1,
  /** Stage with an outfit contest. */
  reloading = 2,
}

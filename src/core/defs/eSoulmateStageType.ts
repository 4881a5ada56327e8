/** The kinds of soulmate stage. */
export enum eSoulmateStageType {
  plot = 1,
  /** An outfit contest. */
  reloading = 2,
}

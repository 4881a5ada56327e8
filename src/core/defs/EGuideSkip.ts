/** Whether a step of the new-player guide darkens the screen ("mask"), and whether the player can skip the step. */
export enum EGuideSkip {
  MaskAndNoSkip = 0,
  MaskAndSkip = 1,
  NoMaskAndNoSkip = 2,
  NoMaskAndSkip = 3,
}

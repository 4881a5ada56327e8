/** Whether a guide step darkens the screen, and whether it may be passed over. */
export enum EGuideSkip {
  MaskAndNoSkip = 0,
  MaskAndSkip = 1,
  NoMaskAndNoSkip = 2,
  NoMaskAndSkip = 3,
}

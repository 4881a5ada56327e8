/**
 * Positions of the arrow or text in the new-player guide: beside the control that the guide explains, or at a certain
 * height of the screen.
 */
export enum EGuideTipLayout {
  None = 0,
  Top = 1,
  Right = 2,
  Bottom = 3,
  Left = 4,
  ScreenTop = 5,
  ScreenCenter = 6,
  ScreenBottom = 7,
  ScreenTopCenter = 8,
  ScreenBottomCenter = 9,
}

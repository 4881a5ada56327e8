/** Positions of the new-player guide's tip: beside the control that it explains, or at a height of the screen. */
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

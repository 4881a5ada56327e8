/** Ways in which a step of the new-player guide points at a control. */
export enum EGuideTips {
  None = 0,
  Normal = 1,
  Arrow = 2,
  Dialog = 3,
  Talk = 4,
  Finger = 5,
}

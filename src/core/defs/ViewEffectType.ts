/** Animations with which a screen can open. */
export enum ViewEffectType {
  scaleFadeIn = 1,
  up = 2,
  down = 3,
}

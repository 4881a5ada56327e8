/** How a screen enters. */
export enum ViewEffectType {
  scaleFadeIn = 1,
  up = 2,
  down = 3,
}

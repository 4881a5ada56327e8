/** Directions in which a picture can shake. */
export enum ShakeSpriteDirection {
  ALL = 0,
  LeftAndRight = 1,
  UpAndDown = 2,
}

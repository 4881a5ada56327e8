/** The axes along which the shake effect moves. */
export enum ShakeSpriteDirection {
  ALL = 0,
  LeftAndRight = 1,
  UpAndDown = 2,
}

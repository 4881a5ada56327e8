/** The two quality grades that code names; talents, items and investments share them. */
export enum ITEM_QUALITY {
  ORANGE = 4,
  RED = 5,
}

/** Qualities that the code uses by name. Talents, items and developed products have them. */
export enum ITEM_QUALITY {
  ORANGE = 4,
  RED = 5,
}

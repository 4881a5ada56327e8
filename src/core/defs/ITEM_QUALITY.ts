/** How good or rare a talent (staff member), an item or a product is. Lists only the values that the code needs. */
export enum ITEM_QUALITY {
  ORANGE = 4,
  RED = 5,
}

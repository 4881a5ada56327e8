/** Number that is shown on an item's picture. */
export enum eITEM_SHOW_COUNT_TYPE {
  /** Shows the `count` of the item, such as 50 for a reward of 50 diamonds. */
  direct = 0,
  /** How many of the item the player owns. */
  bagNum = 1,
  /** How many of the item the player owns and needs, such as "3/5". */
  consume = 2,
  /** Text that the caller has set. */
  custom = 3,
}

/** Number that is shown on an item's picture. */
export enum eITEM_SHOW_COUNT_TYPE {
  /** Shows the amount that the calling code has set, for example how many of the item a reward contains. */
  direct = 0,
  /** Shows how many of the item the player owns. */
  bagNum = 1,
  /** Number that the player owns and number that they need, such as "3/5". */
  consume = 2,
  /** Text that the caller has set. */
  custom = 3,
}

/** Number that is shown on an item's picture. */
export enum eITEM_SHOW_COUNT_TYPE {
  /** Number that the calling code has set, for example in a reward. */
  direct = 0,
  /** Number of items that the player owns. */
  bagNum = 1,
  /** Number that the player owns and number that they need, such as "3/5". */
  consume = 2,
  /** Text that the caller has set. */
  custom = 3,
}

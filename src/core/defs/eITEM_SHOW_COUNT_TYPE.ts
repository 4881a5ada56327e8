/** The number that an item box shows. */
export enum eITEM_SHOW_COUNT_TYPE {
  /** The number given with the item. */
  direct = 0,
  /** The number held. */
  bagNum = 1,
  /** The number held over the number needed. */
  consume = 2,
  /** The caller's own text. */
  custom = 3,
}

/** Pools from which players draw prizes: the first three are for the wish tree, the others for pets and talents. */
export enum WishType {
  /** Pool of clothes. Each draw costs diamonds. */
  DIAMAND = 1,
  /** Pool of clothes. Each draw costs a silver coin. */
  SILVER = 2,
  /** Pool of clothes. Each draw costs cards, which players get for other draws. */
  CARD = 3,
  /** Pool of pet eggs. */
  PET = 4,
  /** Pool of talents (staff members). Each draw costs tickets. */
  TALENT1 = 5,
  /** Pool of talents (staff members). Each draw costs points. */
  TALENT2 = 6,
}

/** Pools from which players draw prizes: the first three are for the wish tree, the others for pets and talents. */
export enum WishType {
  DIAMAND = 1,
  SILVER = 2,
  CARD = 3,
  PET = 4,
  /** Pool of talents (staff members). Each draw costs tickets. */
  TALENT1 = 5,
  /** Pool of talents (staff members). Each draw costs points. */
  TALENT2 = 6,
}

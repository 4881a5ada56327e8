/** Pools from which players draw prizes: the first three are for the wish tree, the others for pets and talents. */
export enum WishType {
  DIAMAND = 1,
  SILVER = 2,
  CARD = 3,
  PET = 4,
  /** Draws of talents (staff members), paid with tickets. */
  TALENT1 = 5,
  /** Draws of talents (staff members), paid with points. */
  TALENT2 = 6,
}

/** The kinds of wish draw. */
export enum WishType {
  DIAMAND = 1,
  SILVER = 2,
  CARD = 3,
  PET = 4,
  TALENT1 = 5,
  TALENT2 = 6,
}

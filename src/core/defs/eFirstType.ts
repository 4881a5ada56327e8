/** The first-charge tiers, named after their price. */
export enum eFirstType {
  type6 = 1,
  type30 = 2,
  type198 = 3,
  type648 = 4,
  type998 = 5,
}

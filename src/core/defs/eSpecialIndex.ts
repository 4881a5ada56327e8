/** Additional rewards for selling developed products. Each type of product gives one of them. */
export enum eSpecialIndex {
  /** Additional silver for a sold product. */
  specialIndex1 = 1,
  /** Additional renown for a sold product. */
  specialIndex2 = 2,
  /** Additional letters of recommendation (荐书) for a sold product. */
  specialIndex3 = 3,
  /** Additional coins for a sold product. */
  specialIndex4 = 4,
  /** Additional diamonds for a sold product. */
  specialIndex5 = 5,
}

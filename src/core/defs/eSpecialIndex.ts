/** Which reward a kind of product is known for. */
export enum eSpecialIndex {
  specialIndex1 = 1,
  specialIndex2 = 2,
  specialIndex3 = 3,
  specialIndex4 = 4,
  specialIndex5 = 5,
}

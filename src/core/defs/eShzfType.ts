/** The tabs of the Shzf activity. */
export enum eShzfType {
  shzfType1 = 1,
  shzfType2 = 2,
  shzfType3 = 3,
  shzfType4 = 4,
  shzfType5 = 5,
}

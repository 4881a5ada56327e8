/** The events whose clothing comes back. */
export enum EClothingReturn {
  Observatory = 1,
  NormalClothing = 2,
  CollectWord = 3,
}

/** Activities that the clothing rerun (旧梦重裳) opens again. */
export enum EClothingReturn {
  Observatory = 1,
  NormalClothing = 2,
  CollectWord = 3,
}

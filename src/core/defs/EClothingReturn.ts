/** Timed activities that players can open again in the clothing rerun feature (旧梦重裳). */
export enum EClothingReturn {
  Observatory = 1,
  NormalClothing = 2,
  CollectWord = 3,
}

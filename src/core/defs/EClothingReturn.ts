/** Kinds of earlier timed activities that take place again in the clothing rerun (旧梦重裳). */
export enum EClothingReturn {
  Observatory = 1,
  NormalClothing = 2,
  CollectWord = 3,
}

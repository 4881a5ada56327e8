/** Number of attributes that a screen shows. */
export enum eAttrShow {
  one = 1,
  two = 2,
  three = 3,
  four = 4,
}

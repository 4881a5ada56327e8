/** The star counts of a stage result that code names. */
export enum eStars {
  three = 3,
}

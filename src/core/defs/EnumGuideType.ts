/** The kinds of guide group. */
export enum EnumGuideType {
  force = 1,
  function = 2,
  skip = 3,
}

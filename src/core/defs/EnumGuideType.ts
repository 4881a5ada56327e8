/** Kinds of step groups in the new-player guide. Groups of the kind `force` start only in a fixed order. */
export enum EnumGuideType {
  force = 1,
  function = 2,
  skip = 3,
}

/** Ids of the soulmates (知己), whose affection the player wins. */
export enum ESoulmateId {
  MY = 1,
  SGMY = 2,
  STH = 3,
  LY = 4,
}

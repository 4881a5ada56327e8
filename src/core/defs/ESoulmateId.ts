/** The soulmates. */
export enum ESoulmateId {
  MY = 1,
  SGMY = 2,
  STH = 3,
  LY = 4,
}

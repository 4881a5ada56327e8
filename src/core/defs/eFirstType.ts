/** Packs for the player's first payments. Each pack can be bought once. The names contain the prices in yuan. */
export enum eFirstType {
  type6 = 1,
  type30 = 2,
  type198 = 3,
  type648 = 4,
  type998 = 5,
}

/** First-payment packs, which each player can buy once. Each name contains the pack's price in yuan. */
export enum eFirstType {
  type6 = 1,
  type30 = 2,
  type198 = 3,
  type648 = 4,
  type998 = 5,
}

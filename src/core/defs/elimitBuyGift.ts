/** The limited buy-gifts. */
export enum elimitBuyGift {
  BuyGift1 = 1,
  BuyGift2 = 2,
  BuyGift3 = 3,
  BuyGift4 = 4,
}

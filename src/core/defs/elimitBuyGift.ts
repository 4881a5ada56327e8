/** Where an activity's packs are sold: `BuyGift1` means the top-up screen, the others mean a separate dialog. */
export enum elimitBuyGift {
  BuyGift1 = 1,
  BuyGift2 = 2,
  BuyGift3 = 3,
  BuyGift4 = 4,
}

/**
 * Where an activity sells its packs of items: `BuyGift1` means the top-up screen, all other values mean the activity's
 * own dialog.
 */
export enum elimitBuyGift {
  BuyGift1 = 1,
  BuyGift2 = 2,
  BuyGift3 = 3,
  BuyGift4 = 4,
}

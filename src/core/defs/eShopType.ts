/** The kinds of shop: shops of one "parentId" are the tabs of one screen. */
export enum eShopType {
  Talent = 1,
  GiftShop = 3,
}

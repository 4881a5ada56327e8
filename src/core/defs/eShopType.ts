/** Groups of shops: column `parentId` of the data table `ShopRef`. Shops of one group are tabs of the same screen. */
export enum eShopType {
  Talent = 1,
  GiftShop = 3,
}

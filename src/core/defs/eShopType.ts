/**
 * Screens that contain several shops, one on each tab. The values are those of the column `parentId` in the data table
 * `ShopRef`.
 */
export enum eShopType {
  Talent = 1,
  GiftShop = 3,
}

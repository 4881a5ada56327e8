/** How a shop's items are arranged on the screen: column `showType` of the data table `ShopRef`. */
export enum eShopShowType {
  Square = 1,
  Linear = 2,
  Package = 3,
}

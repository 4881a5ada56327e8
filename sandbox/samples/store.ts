/**
 * Sample data with which `npm run shot` draws the screens of the item shop (商城) in all its layouts, and the VIP
 * screens.
 */
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eShopType } from '../../src/core/defs/eShopType';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { ShopItemRefMgr } from '../../src/model/shop/ShopItemRefMgr';

const row = (id: number) => ShopItemRefMgr.it.getShopItemRefById(id);

export const ShopView = () => [eShopType.Talent];
/**
 * The second element adds a shop id to the type that `ShopView` passes alone, so this layout names
 * the exact shop.
 */
export const ShopView$fixed = () => [eShopType.Talent, eShopId.TalentFixShop];
export const ShopView$packs = () => [eShopType.GiftShop];
export const ShopExchangeView = () => [eShopId.HundredGoodsShop];
export const ShopExchangeView$drawn = () => [eShopId.TalentRandomShop];
export const ShopExchangeView$packs = () => [eShopId.DiamondShopSecondPage];
export const ShopExchangeView$poor = () => {
  // Passes the current count negated, so a player with 250 diamonds gives -250. This changes the
  // shared item data before the arguments are returned, so the screen opens with the changed
  // count.
  ItemProxy.re.setItemNum(eItem.DIAMONDS, -ItemProxy.re.getCount(eItem.DIAMONDS));
  return [eShopId.HundredGoodsShop];
};
export const ShopExchangeView$arena = () => [eShopId.ArenaShop];
export const ShopExchangeView$show = () => [eShopId.FashionShowShop];
export const ShopExchangeView$vehicles = () => [eShopId.VehicleShop];
export const ShopExchangeView$pets = () => [eShopId.PetShop];
export const ShopConfirmBuySingleView = () => [{ shopItemRefId: 4002, purchaseTimes: 1 }, eShopId.HundredGoodsShop];
export const ShopConfirmBuyPackageView = () => row(3003);
export const ShopConfirmRefreshView = () => [40, null];

/**
 * Returns no arguments, because the state to draw lies in the shared player object. Each of the
 * three samples that change the VIP level also sets `vipExp`, so a value left by an earlier sample
 * can't mix with the new level.
 */
export const VipDetailView = () => {
  GlobalData.player.vipLevel = 3;
  GlobalData.player.vipExp = 640;
};
export const VipDetailView$newcomer = () => {
  GlobalData.player.vipLevel = 0;
  GlobalData.player.vipExp = 0;
};
export const VipPrivilegeView = () => {
  GlobalData.player.vipLevel = 10;
  GlobalData.player.vipExp = 91_234;
};
export const VipDialog = () => ['一键扩建所有店铺', 4];
export const VipChargeGift = () => 3;

/** Lets a test player buy in the item shops, to check which items players can get there. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eShopId } from '../../src/core/defs/eShopId';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Earning, Earnings } from './Earnings';

/** The test player refreshes a shop's offer at most this many times, even if the server allows more. */
const DRAWS = 20;

/**
 * Buys each item of a shop once. Refreshes the offer until the server refuses, because some shops show only a part of
 * their items.
 */
export const shopping =
  (shopId: eShopId): Earning =>
  async (her) => {
    const bought = new Set<number>();
    for (let draw = 0; draw < DRAWS; draw++) {
      const [shop] = (await her.ask(CmdCode.ShopInfo, { shopId }))?.vos ?? [];
      for (const { shopItemRefId } of shop?.item ?? []) {
        if (bought.has(shopItemRefId)) continue;
        bought.add(shopItemRefId);
        await her.ask(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId, count: 1 });
      }
      if (!(await her.ask(CmdCode.ShopRefresh, { shopId }))) return;
    }
  };

export const earnings: Earnings = {
  [eGetWay.Diamond_Shop]: shopping(eShopId.HundredGoodsShop),
  [eGetWay.FENG_YA_GE]: shopping(eShopId.TalentFixShop),
  [eGetWay.Mount_Shop]: shopping(eShopId.VehicleShop),
  [eGetWay.PET_LOTTERY_SHOP]: shopping(eShopId.PetShop),
  [eGetWay.Arena_Shop]: shopping(eShopId.ArenaShop),
  [eGetWay.FASHION_SHOW_SHOP]: shopping(eShopId.FashionShowShop),
  [eGetWay.SoulmateShop]: shopping(eShopId.soulmateShop),
  [eGetWay.Fu_Zhuan_Dian]: shopping(eShopId.ClothesShop),
  [eGetWay.COLOURED_GLAZE]: shopping(eShopId.ColouredGlaze),
};

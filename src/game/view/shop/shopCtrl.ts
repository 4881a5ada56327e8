/**
 * Badges (red dots) of the item shop, shown while it has new vehicle parts, free items, or affordable items for talents
 * (staff members).
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eShopId } from '../../../core/defs/eShopId';
import { RPPath } from '../../../core/defs/RPPath';
import { eRpSkinType } from '../../../framework/RPFactory';
import { FarmProxy } from '../../../model/farm/FarmProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ShopItemRef } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { isAvailable } from '../../../model/shop/stock';
import { isUnlocked } from '../../../model/shop/unlockRules';
import { TalentRecruitProxy } from '../../../model/talent/TalentRecruitProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const { VehicleShop, HundredGoodsShop, DiamondShopSecondPage, TalentFixShop } = eShopId;
/** Shops that have free items. */
const givingShops = [HundredGoodsShop, DiamondShopSecondPage];

/** Option for badges that only say that the player can buy something. Players may ignore such badges. */
const option = { isOptional: true };

class ShopFn extends RPBaseFn<ShopCtrl> {
  protected override onCheck() {
    this.owner.checkRedPoint();
    return true;
  }
}

class ShopCtrl extends RPFnCtrl {
  protected readonly fn = new ShopFn(this, eFnId.shop);

  override init() {
    this.fn.throttle();
    this.checkCanBuy(true);
  }

  /**
   * Updates the badges of one shop. If the id is 0, updates all badges except those of `TalentFixShop`, which
   * `checkCanBuy()` updates.
   */
  checkRedPoint(shopId = 0) {
    if (this.isUse(eFnId.vehicle) && (!shopId || shopId === VehicleShop)) {
      const [industry, garage] = [RPPathMgr.fnId(eFnId.industry), RPPath.SHOP_VEHICLE_GARAGE_BUTTON];
      const path = RPPathMgr.p3(industry, RPPath.MAIN_INDUSTRY_VEHICLE, garage);
      this.fn.toggle(ShopProxy.re.checkHasNewMark(VehicleShop), path, {
        skinType: eRpSkinType.newType,
        isOptional: true,
      });
    }
    for (const id of givingShops) if (!shopId || shopId === id) this.checkFree(id);
    // Updates the badge a second time after a purchase: only now does the client know which items are sold out.
    if (shopId === TalentFixShop) this.checkCanBuy(true);
  }

  private checkFree(shopId: eShopId) {
    const isFree = ShopProxy.re.shopIsOpen(shopId) && hasGoods(shopId, (price) => !price);
    const farm = shopId === HundredGoodsShop && FarmProxy.re.getPlantRPPath();
    if (farm) this.toggleRedPoint(isFree && this.isUse(eFnId.farm), RPPathMgr.p2(farm, RPPathMgr.Other));
    this.toggleRedPoint(isFree, this.tabPath(shopId));
  }

  /**
   * Updates the badges of the shop that sells items for talents (staff members). If `flag` is false, hides these
   * badges.
   */
  checkCanBuy(flag: boolean) {
    const canBuy =
      flag &&
      ShopProxy.re.shopIsOpen(TalentFixShop) &&
      hasGoods(TalentFixShop, (count, refId) => count <= ItemProxy.re.getCount(refId));
    this.fn.toggle(canBuy, this.tabPath(TalentFixShop), option);
    const recruiting = TalentRecruitProxy.re.getTalentRecruitShopPath();
    if (recruiting) this.fn.toggle(canBuy, recruiting, option);
  }

  toggleRedPoint(show: boolean, path: string) {
    this.fn.toggle(show, path);
  }

  tabPath(shopId: number) {
    return RPPathMgr.p2(this.fn.prePath(), shopId);
  }
}

/** Returns true if the shop has an item that isn't locked or sold out, and whose price passes the test. */
function hasGoods(shopId: eShopId, test: (count: number, refId: number) => boolean) {
  const shop = ShopProxy.re.getShopExchangeVO(shopId);
  return ShopProxy.re.getShopItems(shopId).some((row: ShopItemRef) => {
    const [price] = ItemUtils.design2itemList(row.price);
    return (
      isUnlocked(row) &&
      isAvailable(row, shop.getCmdShopItemVO(row.id)) &&
      test(price?.count ?? 0, price?.itemRefId ?? 0)
    );
  });
}

export const shopCtrl = new ShopCtrl();

/**
 * Data of one item shop from the server: its items, the player's purchases, and how often new items were requested
 * today.
 */
import { eItem } from '../../core/defs/eItem';
import { eShopId } from '../../core/defs/eShopId';
import { Vector } from '../../framework/Vector';
import type {
  CmdShopItemVO,
  CmdShopPurchaseItemRspMsg,
  CmdShopRefreshInfo,
  CmdShopRefreshRspMsg,
  CmdShopVO,
} from '../../gen/proto/shop_pb';
import { SdkUtils } from '../../sdk/SdkUtils';
import { ItemUtils } from '../item/ItemUtils';
import { TalentProxy } from '../talent/TalentProxy';
import { type ShopItemRef, ShopItemRefMgr } from './ShopItemRefMgr';
import { isAvailable, NO_LIMIT } from './stock';
import { isUnlocked } from './unlockRules';

/** Returned instead of the number of remaining purchases if an item has no purchase limit. */
const ENDLESS = 99_999_999;
/** In these shops, talents (staff members) that the player already has are listed last. */
const talentShops: readonly eShopId[] = [
  eShopId.TalentFixShop,
  eShopId.ArenaShop,
  eShopId.GuildShop,
  eShopId.StallShop,
];

const rowOf = (shopItemId: number) => ShopItemRefMgr.it.getShopItemRefById(shopItemId);

export class ShopExchangeVO {
  private shopId = 0;
  private items: CmdShopItemVO[] = [];
  private readonly records = Vector.create<CmdShopItemVO>();
  private refreshInfo: CmdShopRefreshInfo | undefined;

  // ---- data from the server

  setCmdShopInfo({ shopId, item, refreshInfo }: CmdShopVO | CmdShopRefreshRspMsg) {
    this.shopId = shopId;
    this.items = item;
    this.refreshInfo = refreshInfo;
    this.records.clear();
    for (const record of item) this.records.set(record.shopItemRefId, record);
  }

  setCmdShopRefresh(reply: CmdShopRefreshRspMsg) {
    this.setCmdShopInfo(reply);
  }

  setCmdShopPurchaseItem({ shopId, item }: CmdShopPurchaseItemRspMsg) {
    this.shopId = shopId;
    if (item) this.records.set(item.shopItemRefId, item);
  }

  // ---- items for sale

  getCmdShopItemVO(shopItemId: number) {
    return this.records.get(shopItemId);
  }

  /** Returns the shop's first offer that contains the given item, or null if there is none. */
  getShopItemVOByItemId(itemId: number) {
    const brings = ({ shopItemRefId }: CmdShopItemVO) =>
      ItemUtils.design2itemList(rowOf(shopItemRefId)?.item).some((item) => item.itemRefId === itemId);
    return this.records.values.find(brings) ?? null;
  }

  /** Returns the items in the server's order. Copy the list before you sort it. */
  getItems() {
    return this.items;
  }

  getCmdShopRefreshInfo() {
    return this.refreshInfo;
  }

  getPurchaseTimes(shopItemId: number) {
    return this.getCmdShopItemVO(shopItemId)?.purchaseTimes ?? 0;
  }

  /** Returns how many of an item the player can still buy within its daily, weekly, monthly or total limit. */
  getSurplusCount(shopItemId: number) {
    const amount = rowOf(shopItemId)?.amount ?? 0;
    return amount > 0 ? amount - this.getPurchaseTimes(shopItemId) : ENDLESS;
  }

  isItemUnlock(shopItemId: number) {
    const row = rowOf(shopItemId);
    return !!row && isUnlocked(row);
  }

  /**
   * Returns the items in display order: available items first, then by the period of their purchase limit, then by
   * quality.
   */
  getCmdShopItemVOs(): CmdShopItemVO[] {
    const shown = this.records.values.flatMap((record) => {
      const row = rowOf(record.shopItemRefId);
      if (!row || (SdkUtils.hideRecharge && !mayShowToReviewers(row))) return [];
      const [first] = ItemUtils.design2itemList(row.item);
      const isOwned = talentShops.includes(this.shopId) && !!TalentProxy.re.getTalentInfoVO(first?.itemRefId ?? 0);
      const order = [!isAvailable(row, record), row.buyType === NO_LIMIT, row.buyType, first?.order ?? 1, isOwned];
      return [{ record, order: order.map(Number) }];
    });
    shown.sort((a, b) => {
      const at = a.order.findIndex((value, index) => value !== b.order[index]);
      return at < 0 ? 0 : a.order[at] - b.order[at];
    });
    return shown.map(({ record }) => record);
  }
}

/**
 * Returns true if an item may be listed while an app store's staff review the game: it is neither free nor sold for
 * diamonds.
 */
function mayShowToReviewers({ price }: ShopItemRef) {
  const costs = ItemUtils.design2itemList(price);
  return costs.length > 0 && !costs.some(({ itemRefId }) => itemRefId === eItem.DIAMONDS);
}

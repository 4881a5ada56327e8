/**
 * Functions for items: read lists of items from the server and from texts such as "1_100011_10", count what the player
 * owns, and check whether the player can pay a price.
 */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { meansToPay } from '../../core/util/meansToPay';
import { type Callback, runCallback } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import type { Init } from '../../runtime/net/protocol/protocol';
import { PetProxy } from '../pet/PetProxy';
import { VehicleProxy } from '../vehicle/VehicleProxy';
import { ItemProxy } from './ItemProxy';
import { ItemTypeRefMgr } from './ItemTypeRefMgr';
import { ItemVO } from './ItemVO';
import { type Click, showCommonItemDetail, showCustomItemDetail } from './itemDetails';
import { RewardGroupRefMgr } from './RewardGroupRefMgr';

declare global {
  interface NewsBodies {
    [NotifyName.ITEM_NOT_ENOUGH]: number | eItem;
  }
}

/** Price as a list of items or as an item string: "1_100002_50" means 50 diamonds. */
export type Costs = readonly ItemVO[] | string | null | undefined;

export class ItemUtils {
  // ---- item strings and lists from the server

  /**
   * Reads an item string. "1_100011_10,2_301_1" means ten pieces of item 100011, and one random item from reward group
   * 301.
   */
  static design2itemList(text: string | null | undefined, fromPage?: unknown, masksUnowned = false): ItemVO[] {
    if (!text) return [];
    const items = text.split(',').map((entry) => new ItemVO().design2client(entry, masksUnowned));
    for (const item of items) item.fromPage = fromPage;
    return items;
  }

  static server2itemList(records: readonly Init<CmdItemVO>[] | null | undefined, isNew = false): ItemVO[] {
    return (records ?? []).map((record) => new ItemVO().server2client(record, isNew));
  }

  static getItemById(text: string, refId: number): ItemVO | null {
    const found = ItemUtils.design2itemList(text).find((item) => item.itemRefId === refId);
    return found ? new ItemVO(refId, found.count) : null;
  }

  /**
   * Returns the items to show as a preview of a reward. From a reward group, returns only items that are marked for
   * previews.
   */
  static getPreviewItem(text: string): ItemVO[] {
    return ItemUtils.design2itemList(text).flatMap((item) => {
      if (!item.rewardGroup) return [new ItemVO(item.itemRefId, item.count)];
      const rows = ItemUtils.getRewardRefByGroupId(item.itemRefId).filter((row) => row.isShowPreview === 1);
      return rows.map(({ itemId, amount, weight }) =>
        Object.assign(new ItemVO(itemId, amount), { rewardGroupWeight: weight }),
      );
    });
  }

  static getRewardRefByGroupId(groupId: number) {
    return RewardGroupRefMgr.it.getRewardGroupRefList().filter((row) => row.rewardGroupId === groupId);
  }

  // ---- adding, selling and splitting items

  /** Adds items to a list. If the list contains an item already, only its number grows. */
  static addItem(list: ItemVO[], items: readonly ItemVO[]) {
    for (const item of items) {
      const known = list.find((other) => other.itemRefId === item.itemRefId);
      if (known) known.count += item.count;
      else list.push(item);
    }
  }

  /** Returns what the player gets for selling the items. */
  static itemSell(items: readonly ItemVO[]): ItemVO[] {
    const revenue: ItemVO[] = [];
    for (const item of items) {
      const price = ItemUtils.design2itemList(item.getItemConfig()?.price);
      for (const part of price) part.count *= item.count;
      ItemUtils.addItem(revenue, price);
    }
    return revenue;
  }

  static setItemSplitVOs(items: readonly ItemVO[]) {
    return items.map(({ itemRefId, count }) => ({ refId: itemRefId, count }));
  }

  // ---- names of items and types

  static getItemName(refId: number) {
    return ItemRefMgr.it.getItemRef(refId)?.name ?? '';
  }

  /** Returns the names and the IDs of all item types that aren't excluded, as two lists in the same order. */
  static itemTypeName(...excluded: number[]) {
    const rows = ItemTypeRefMgr.it.getItemTypeRefList().filter(({ refId }) => !excluded.includes(refId));
    return { name: rows.map((row) => row.name), refId: rows.map((row) => row.refId) };
  }

  // ---- how many items the player has

  /**
   * Returns how many pieces of an item the player has. Leaves out vehicles and pets that a talent (staff member) uses.
   */
  static getResItemNum(refId: number): number {
    const row = ItemRefMgr.it.getItemRef(refId);
    if (!row) return 0;
    if (row.type === eITEM_TYPE.vehicle) return VehicleProxy.re.getIdleVehicleNum(refId);
    if (row.type === eITEM_TYPE.pet) return PetProxy.re.getIdlePetNum(refId);
    return ItemProxy.re.getCount(refId);
  }

  static getCostAndNum(text: string) {
    return ItemUtils.design2itemList(text).map((item) => ({ num: item.getBagCount(), cost: item.count }));
  }

  // ---- checking whether the player can pay

  /**
   * Returns true if the player can pay. Shows no message, but calls `onMissing` with the index of the first missing
   * item.
   */
  static isCostEnough(costs: Costs, times = 1, multiple = 1, onMissing: Callback | null = null) {
    const missing = findMissing(stacksOf(costs), times * multiple);
    if (missing >= 0) runCallback(onMissing, missing);
    return missing < 0;
  }

  /**
   * Returns true if the player can pay. Otherwise tells them what is missing and where to get it. Also returns false
   * for an accidental double tap.
   */
  static checkAndShowConsumeEnough(costs: Costs, times = 1, multiple = 1, click?: Click) {
    const stacks = stacksOf(costs);
    const means = stacks.filter(({ count }) => count > 0).map((stack) => meansOf(stack, times * multiple));
    if (means.length && !meansToPay(...means)) return false;
    const item = stacks[findMissing(stacks, times * multiple)];
    if (!item) return true;
    if (item.type === eITEM_TYPE.dyActivityItem) UIHelper.showTips(Lang.y187);
    else UIHelper.showTips(item.itemName + Lang.p16);
    const hasSources = item.itemRefId !== eItem.DOLLAR && item.type !== eITEM_TYPE.dyActivityItem;
    if (hasSources) showCustomItemDetail(item, -1, false, true, null, click);
    AppFacade.it.sendNotification(NotifyName.ITEM_NOT_ENOUGH, item.itemRefId);
    return false;
  }

  static checkAndShowConsumeEnoughWithLog(costs: Costs, click?: Click) {
    return ItemUtils.checkAndShowConsumeEnough(costs, 1, 1, click);
  }

  static showDiamondNotEnoughTips() {
    UIHelper.showTips(Lang.p460);
  }

  /** Lets the player exchange money cards for coins. If they have no cards, shows where to get one. */
  static moneyNotEnough() {
    const card = new ItemVO(eItem.GOLD_SURFACE, 1);
    if (card.isEnough) ViewMgr.it.pushByName('ItemMoneyCardDialog');
    else UIHelper.showItemGetWay(card);
  }

  // ---- dialogs about items

  static readonly showCustomItemDetail = showCustomItemDetail;
  static readonly showCommonItemDetail = showCommonItemDetail;

  static showCustomItemDetailWithLog(item: ItemVO, click?: Click) {
    showCustomItemDetail(item, -1, false, true, undefined, click);
  }

  static showCustomItemDetailFrom(item: ItemVO, fromPage: unknown, click?: Click) {
    showCustomItemDetail(item, -1, false, true, fromPage, click);
  }
}

/**
 * Identifies a payment by the item's ID, and for diamonds also by the price, such as "100002*50". `meansToPay` refuses
 * the second tap of a double tap if it would make a different payment.
 */
const meansOf = ({ itemRefId, count }: ItemVO, times: number) =>
  itemRefId === eItem.DIAMONDS ? (`${itemRefId}*${count * times}` as const) : itemRefId;

function stacksOf(costs: Costs): readonly ItemVO[] {
  return typeof costs === 'string' ? ItemUtils.design2itemList(costs) : (costs ?? []);
}

function findMissing(costs: readonly ItemVO[], times: number) {
  return costs.findIndex((item) => item.getBagCount() < item.count * times);
}

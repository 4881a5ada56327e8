/**
 * State and requests of the player's items: how many there are of each, gift codes, and using, selling and combining
 * items.
 */
import { type ItemRef, ItemRefMgr } from '../../core/config/ItemRefMgr';
import { eEFFECT_TYPE } from '../../core/defs/eEFFECT_TYPE';
import { eItem } from '../../core/defs/eItem';
import { eUSE_TYPE } from '../../core/defs/eUSE_TYPE';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemBC, CmdItemListRspMsg, CmdItemUseRspMsg, CmdItemVO } from '../../gen/proto/item_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { KeLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdItemType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemComposeRefMgr } from './ItemComposeRefMgr';
import { type CdkInfo, ItemVO } from './ItemVO';
import { readGiftCode } from './readGiftCode';
import { showGains } from './showGains';

declare global {
  interface NewsBodies {
    [CmdCode.ItemBc]: number[];
    [CmdCode.ItemUse]: [number, number];
    [NotifyName.ItemRefresh]: ItemVO;
  }
}

/** Items whose use shows only a short message, because the player sees their effect elsewhere. */
const quietItems: number[] = [eItem.INJECTION_CARD, eItem.CUOSHANGMENGPIAO, eItem.ENERGY_DAN];

export class ItemProxy extends BaseProxy {
  static override readonly NAME = 'ItemProxy';

  static get re() {
    return registered(this);
  }

  private readonly items = Dictionary.create<ItemVO>();
  /** Gift codes in the bag, by their `uuid`. */
  private readonly gifts = Dictionary.create<ItemVO>();
  /** How many pieces of furniture the player has, by quality. */
  private furniture: number[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.ItemBc, this, this.onItems);
    EventCenter.ED.on(CmdCode.HourRefreshBc, this, this.dropExpiredGifts);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ItemList, fn: (reply: CmdItemListRspMsg) => this.onItemList(reply) };
  }

  override clear() {
    this.items.clear();
    this.gifts.clear();
    this.furniture = [];
  }

  // ---- the player's items

  getCount(refId: number) {
    return this.getItemVO(refId)?.count ?? 0;
  }

  getItemCountFromRefId(refId: number) {
    return this.getCount(refId);
  }

  getItemVO(refId: number) {
    return this.items.get(refId);
  }

  getItemFromRefId(refId: number) {
    return this.getItemVO(refId);
  }

  /** Returns true if the player has had this item before. The current number may be 0. */
  hasItem(refId: number) {
    return this.items.has(refId);
  }

  getTypeItemVOs(...types: number[]) {
    return this.items.values().filter((item) => types.includes(item.type));
  }

  /** Returns the items of these types and qualities. An empty list of qualities means all qualities. */
  getConditionItemVOs(types: readonly number[] = [], orders: readonly number[] = []) {
    return this.getTypeItemVOs(...types).filter(
      (item) => item.getItemConfig() && (!orders.length || orders.includes(item.order)),
    );
  }

  getCdkGifts() {
    return this.gifts.values();
  }

  /** Returns true if there is a gift code that the player hasn't revealed yet. */
  hasCdkGiftsRp() {
    return this.getCdkGifts().some((gift) => gift.cdkShowRp());
  }

  getFurnitureCount(order: number) {
    return this.furniture[order] ?? 0;
  }

  /** Returns a recipe that uses this item, or undefined if there is none. */
  getItemComposeRef({ refId }: Pick<ItemRef, 'refId'>) {
    return ItemComposeRefMgr.it.findByIngredient(refId);
  }

  isItemCanCompose(row: Pick<ItemRef, 'refId'>) {
    return !!this.getItemComposeRef(row);
  }

  /**
   * Changes the number of an item without waiting for the server. The city screen adds the shops' coins in this way.
   */
  setItemNum(refId: number, change: number) {
    const item = this.getItemVO(refId);
    if (item) item.count += change;
    else this.items.set(refId, new ItemVO(refId, change));
    EventCenter.eventAll(NotifyName.ITEM_FREQUENTLY_CHANGED);
  }

  // ---- requests

  /** Uses an item. `extParams` names the target or the chosen reward if the item needs one, for example "{id:5}". */
  async sendItemUse(itemRefId: number, useCount: number, extParams = '') {
    const reply = await SocketClient.it.send(CmdCode.ItemUse, { itemRefId, useCount, extParams });
    this.onUsed(reply, itemRefId, useCount);
  }

  async sendItemSale(itemRefId: number, saleCount: number) {
    const { reward } = await SocketClient.it.send(CmdCode.ItemSale, { itemRefId, saleCount });
    this.showReward(reward, CmdCode.ItemSale);
  }

  async sendItemCompound(refId: number, count: number) {
    const { reward } = await SocketClient.it.send(CmdCode.ItemCompound, { refId, count });
    this.showReward(reward, CmdCode.ItemCompound);
  }

  /** Takes items apart. The player gets other items for them. */
  async sendItemSplit(split: { refId: number; count: number }[]) {
    const { reward } = await SocketClient.it.send(CmdCode.ItemSplit, { split });
    this.showReward(reward, CmdCode.ItemSplit);
  }

  /** Loads the current number of an item. */
  async sendItemTarget(refId: number) {
    const { item } = await SocketClient.it.send(CmdCode.ItemTarget, { refId });
    if (!item) return;
    this.items.set(item.itemRefId, readStack(item));
    EventCenter.eventAll(CmdCode.ItemTarget, item.itemRefId);
  }

  private showReward(reward: readonly CmdItemVO[], event: PlainNews) {
    showGains(reward);
    EventCenter.eventAll(event);
  }

  private onUsed({ itemRefId, reward }: CmdItemUseRspMsg, usedId: number, count: number) {
    ViewMgr.it.popByName('ItemInfoDialog');
    ViewMgr.it.popByName('ItemUseDialog');
    const { useType, effectType } = ItemRefMgr.it.getItemRef(itemRefId) ?? {};
    const isDirect = useType === eUSE_TYPE.directUse || useType === eUSE_TYPE.getItemUse;
    if (isDirect && effectType === eEFFECT_TYPE.intimacy) return;
    if (quietItems.includes(itemRefId)) {
      UIHelper.showTips(Lang.c55);
      return;
    }
    showGains(reward);
    EventCenter.eventAll(CmdCode.ItemUse, [usedId, count]);
  }

  // ---- messages from the server

  private onItemList({ item }: CmdItemListRspMsg) {
    this.items.clear();
    this.gifts.clear();
    for (const record of item) this.take(record);
    EventCenter.eventAll(CmdCode.ItemList);
    this.countFurniture();
  }

  private take(record: CmdItemVO) {
    if (record.itemType === CmdItemType.cdkeyGift && this.takeGift(record)) return;
    const stack = readStack(record);
    const known = this.getItemVO(record.itemRefId);
    if (known) known.count += stack.count;
    else this.items.set(record.itemRefId, stack);
  }

  /** Stores the new totals of items that have changed. */
  private onItems({ itemList }: CmdItemBC) {
    for (const record of itemList) {
      if (record.itemType === CmdItemType.cdkeyGift) this.takeGift(record);
      else this.refresh(record);
    }
    const changed = itemList.map((record) => record.itemRefId);
    this.sendNotification(CmdCode.ItemBc, changed);
    EventCenter.event(CmdCode.ItemBc, [changed]);
    if (itemList.some((record) => record.itemType === CmdItemType.furniture)) this.countFurniture();
  }

  /** Updates the existing `ItemVO`, so that screens which keep it see the new number. */
  private refresh(record: CmdItemVO) {
    const item = readStack(record, this.getItemVO(record.itemRefId) ?? new ItemVO());
    this.items.set(record.itemRefId, item);
    this.sendNotification(NotifyName.ItemRefresh, item);
  }

  /** Stores a gift code, or deletes it if the player no longer has it. Returns false if its data can't be read. */
  private takeGift(record: CmdItemVO) {
    const info = readCode(record);
    if (!info) return false;
    if (record.count <= 0) {
      this.gifts.remove(info.uuid);
      return true;
    }
    const gift = readStack(record, this.gifts.get(info.uuid) ?? new ItemVO());
    this.gifts.set(info.uuid, gift);
    return true;
  }

  private dropExpiredGifts() {
    const expired = this.getCdkGifts().filter((gift) => !gift.isValidity(TimerUtils.serverTime));
    for (const { cdkInfo } of expired) if (cdkInfo) this.gifts.remove(cdkInfo.uuid);
    const changed = expired.map((gift) => gift.itemRefId);
    if (changed.length) this.sendNotification(CmdCode.ItemBc, changed);
  }

  private countFurniture() {
    this.furniture = [];
    for (const item of this.items.values()) {
      if (item.itemType !== CmdItemType.furniture) continue;
      this.furniture[item.order] = this.getFurnitureCount(item.order) + item.count;
    }
    this.sendNotification(NotifyName.MANOR_FURNITURE_COUNT);
  }
}

function readStack(record: CmdItemVO, into = new ItemVO()) {
  into.server2client(record);
  // The server counts spirit pearls (灵珠) in hundredths.
  if (into.itemRefId === eItem.GOD_JADE) into.count /= 100;
  return into;
}

function readCode({ ext, itemRefId, itemType }: CmdItemVO): CdkInfo | null {
  const info = readGiftCode(ext);
  if (!info) KeLog.error(`ext数据不应为空！ itemRefId: ${itemRefId}, itemType: ${itemType}`);
  return info;
}

/** State and requests of the clothing sale (霓裳特卖), where players buy single garments of fine suits. */
import { NotifyName } from '../../core/defs/NotifyName';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdGarmentShopBuyBC, CmdGarmentShopVO } from '../../gen/proto/garmentShop_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityState } from '../activity/ActivityState';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { CommonProxy } from '../common/CommonProxy';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import type { GarmentShopRef } from './garmentSaleTables';

const { GarmentShop } = CmdEnumActivityType;
/**
 * The activity ID is part of the key, so a mark made for one sale doesn't count for the next.
 */
const seenKey = (activityId: string) => `RPDressSale${activityId}`;
const isMarked = (activityId: string) => CommonProxy.re.getValue(seenKey(activityId)) === 'true';

class Sale extends ActivityState {
  /**
   * Null until the first reply arrives. Until then, the getters below report no purchases.
   */
  shop: CmdGarmentShopVO | null = null;
}

export class DressSaleProxy extends ActivityStateProxy<Sale> {
  static override readonly NAME = 'DressSaleProxy';
  protected override readonly types = [GarmentShop];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    // The pushed message carries the same reward and shop data as the reply to a purchase, so both
    // go through `take`.
    SocketClient.it.on(CmdCode.GarmentShopBuyBc, this, (news: CmdGarmentShopBuyBC) => {
      this.take(CmdCode.GarmentShopBuyBc, news);
    });
  }

  protected override make(activityId: string) {
    return new Sale(activityId);
  }

  protected override async request() {
    // Goes out before the shop data is requested, so listeners may still find `shop` null and a
    // count of 0.
    this.sendNotification(NotifyName.DressSaleAdd);
    await this.sendGarmentShopInfo();
  }

  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    if (activityType !== GarmentShop) return;
    // Passes the ID of the removed sale, because the default is whichever sale `info` returns at
    // that moment. The removal notice below doesn't wait for the save.
    this.markSeen(activityId);
    this.sendNotification(NotifyName.DressSaleRemove);
  }

  // ---- garments in the sale

  get info() {
    return DynamicActivityProxy.re.getActivityVO(GarmentShop);
  }

  getTotalCount() {
    // The limit comes from the last row of the table. Without a sale it is 0, which also makes
    // `left` 0.
    return this.info?.rows('garmentShopConfigRef').at(-1)?.activeCount ?? 0;
  }

  getTabRefs() {
    return this.info?.rows('garmentTabRef') ?? [];
  }

  getShopRefs(area: number): readonly GarmentShopRef[] {
    return this.info?.rows('garmentShopRef').filter((row) => row.area === area) ?? [];
  }

  // ---- the player's purchases

  getCount() {
    return this.find()?.shop?.nowCount ?? 0;
  }

  getItem(refId: number) {
    return this.find()?.shop?.shopItems.find((item) => item.refId === refId);
  }

  isBought(refId: number) {
    return (this.getItem(refId)?.buyCount ?? 0) > 0;
  }

  /** How many more garments the player can buy in this sale. */
  get left() {
    // Never negative: with a limit of 10 and 12 purchases, this gives 0 instead of -2. Before the
    // shop data arrives, it gives the whole limit.
    return Math.max(0, this.getTotalCount() - this.getCount());
  }

  /** Returns true if the player can buy this garment with tickets now. */
  canRedeem({ cost, reward }: GarmentShopRef) {
    // Only the first item of the reward decides whether the player already owns the garment. An
    // empty `cost` means that there is no ticket price, so the result is false.
    const [garment] = ItemUtils.design2itemList(reward);
    return !!cost && this.left > 0 && !ItemProxy.re.hasItem(garment?.itemRefId) && ItemUtils.isCostEnough(cost);
  }

  /** True if the player has already opened the screen of this sale. */
  get isSeen() {
    return !!this.info && isMarked(this.info.activityId);
  }

  async markSeen(activityId = this.info?.activityId) {
    // Does nothing without a sale or if the mark is already set, so repeated calls cause no
    // further requests.
    if (!activityId || isMarked(activityId)) return;
    await CommonProxy.re.sendPlayerAppendInfoSave(seenKey(activityId), 'true', true);
    this.sendNotification(NotifyName.DressSaleRP);
  }

  // ---- requests

  async sendGarmentShopInfo() {
    const { shopInfo } = await SocketClient.it.send(CmdCode.GarmentShopInfo, { activityId: this.info?.activityId });
    // This reply holds a list, of which only the first entry is used. An empty list sets `shop`
    // back to null.
    this.keep(shopInfo[0]);
    this.sendNotification(CmdCode.GarmentShopInfo);
  }

  async sendGarmentShopItemBuy(refId: number) {
    const request = { activityId: this.info?.activityId, refId };
    this.take(CmdCode.GarmentShopItemBuy, await SocketClient.it.send(CmdCode.GarmentShopItemBuy, request));
  }

  private take(code: PlainNews, { reward, shopInfo }: Pick<CmdGarmentShopBuyBC, 'reward' | 'shopInfo'>) {
    // Stores the new counts first, so that listeners to the notification below read them and not
    // the old ones.
    this.keep(shopInfo);
    showGains(reward);
    this.sendNotification(code);
  }

  private keep(shop: CmdGarmentShopVO | undefined) {
    const sale = this.find();
    // Data that arrives when there is no state for a sale is dropped.
    if (sale) sale.shop = shop ?? null;
  }
}

/** The garment sale: what is on offer while it lasts, and what she has bought there. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdGarmentShopBuyBC, CmdGarmentShopVO } from '../../gen/proto/garmentShop_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { CommonProxy } from '../common/CommonProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { GarmentShopRef } from './garmentSaleTables';

const { GarmentShop } = CmdEnumActivityType;
const seenKey = (activityId: string) => `RPDressSale${activityId}`;

export class DressSaleProxy extends BaseProxy {
  static override readonly NAME = 'DressSaleProxy';

  static get re() {
    return registered(this);
  }

  private activity: DynamicActivityVO | null = null;
  private shop: CmdGarmentShopVO | null = null;

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ADD, this, this.onAdded);
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, this.onRemoved);
    ED.on(NotifyName.GameFuncInit, this, this.askIfOpen);
    SocketClient.it.on(CmdCode.GarmentShopBuyBc, this, (news: CmdGarmentShopBuyBC) => {
      this.take(CmdCode.GarmentShopBuyBc, news);
    });
  }

  override clear() {
    this.activity = this.shop = null;
  }

  private askIfOpen() {
    if (DynamicActivityProxy.re.activityIsOpen(GarmentShop)) this.sendGarmentShopInfo();
  }

  private onAdded(activityId: string) {
    if (this.info?.activityId !== activityId) return;
    this.clear();
    this.sendNotification(NotifyName.DressSaleAdd);
    this.sendGarmentShopInfo();
  }

  private onRemoved({ activityId }: DynamicActivityVO) {
    if (this.activity?.activityId !== activityId) return;
    this.markSeen();
    this.clear();
    this.sendNotification(NotifyName.DressSaleRemove);
  }

  // ---- the offers

  get info() {
    this.activity ??= DynamicActivityProxy.re.getActivityVO(GarmentShop);
    return this.activity;
  }

  getTotalCount() {
    return this.info?.rows('garmentShopConfigRef').at(-1)?.activeCount ?? 0;
  }

  getTabRefs() {
    return this.info?.rows('garmentTabRef') ?? [];
  }

  getShopRefs(area: number): readonly GarmentShopRef[] {
    return this.info?.rows('garmentShopRef').filter((row) => row.area === area) ?? [];
  }

  // ---- what she bought

  getCount() {
    return this.shop?.nowCount ?? 0;
  }

  getItem(refId: number) {
    return this.shop?.shopItems.find((item) => item.refId === refId);
  }

  isBought(refId: number) {
    return (this.getItem(refId)?.buyCount ?? 0) > 0;
  }

  /** She has looked at this sale. */
  get isSeen() {
    return !!this.info && CommonProxy.re.getValue(seenKey(this.info.activityId)) === 'true';
  }

  async markSeen() {
    if (!this.activity || this.isSeen) return;
    await CommonProxy.re.sendPlayerAppendInfoSave(seenKey(this.activity.activityId), 'true', true);
    this.sendNotification(NotifyName.DressSaleRP);
  }

  // ---- requests

  async sendGarmentShopInfo() {
    const { shopInfo } = await SocketClient.it.send(CmdCode.GarmentShopInfo, { activityId: this.info?.activityId });
    this.shop = shopInfo[0] ?? null;
    this.sendNotification(CmdCode.GarmentShopInfo);
  }

  async sendGarmentShopItemBuy(refId: number) {
    const request = { activityId: this.info?.activityId, refId };
    this.take(CmdCode.GarmentShopItemBuy, await SocketClient.it.send(CmdCode.GarmentShopItemBuy, request));
  }

  private take(code: string, { reward, shopInfo }: Pick<CmdGarmentShopBuyBC, 'reward' | 'shopInfo'>) {
    this.shop = shopInfo ?? null;
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    this.sendNotification(code);
  }
}

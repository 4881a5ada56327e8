/** State and requests of custom packs (随心礼匣, 霓裳自选): players choose what is in a pack, then buy it. */
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdSelectShopBuyBC, CmdSelectShopVO } from '../../gen/proto/selectShop_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';
import { arrange, type Choice, type SelectShopItemRef, type SelectShopRef } from './selectShopTables';

export class SelectShopNewProxy extends BaseProxy {
  static override readonly NAME = 'SelectShopNewProxy';

  static get re() {
    return registered(this);
  }

  /** Activity to which `infos` and `itemRefs` belong. Several activities can sell custom packs at the same time. */
  private activityId = '';
  readonly infos = new Map<number, CmdSelectShopVO>();
  private readonly itemRefs = new Map<number, SelectShopItemRef>();

  override onRegister() {
    SocketClient.it.on(CmdCode.SelectShopBuyBc, this, this.postSelectShopBuyBc);
  }

  override clear() {
    this.activityId = '';
    this.infos.clear();
    this.itemRefs.clear();
  }

  // ---- activities and their data tables

  /** Returns the activity that belongs to a feature (`fnId`), or null if there is none at the moment. */
  getActivityVO(fnId: number) {
    const shops = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.selectShop);
    return shops.find((activity) => Number(activity.rows('configRef')[0]?.fnId) === fnId) ?? null;
  }

  isOpen(fnId: number) {
    return !!this.getActivityVO(fnId);
  }

  getRef<Table extends keyof ActivityTables>(table: Table, activityId: string) {
    return [...(DynamicActivityProxy.re.getActivityVOById(activityId)?.rows(table) ?? [])];
  }

  getItemRefs(): ReadonlyMap<number, SelectShopItemRef> {
    return this.itemRefs;
  }

  // ---- limits and contents of packs

  /** Returns how many times the player can still buy a pack. */
  getLeft({ refId, count }: SelectShopRef) {
    return Math.max(0, count - (this.infos.get(refId)?.buyCount ?? 0));
  }

  /** Returns true if the player has to buy another pack before this one. */
  isLocked({ uPunlockRefid }: SelectShopRef) {
    return !!uPunlockRefid && this.infos.get(uPunlockRefid)?.buyCount === 0;
  }

  /** Returns the items that the player has confirmed for a pack. Empty slots are null. */
  getChoices(pack: SelectShopRef): Choice[] {
    const items = [...(this.infos.get(pack.refId)?.items ?? [])].sort((a, b) => a.index - b.index);
    return arrange(
      pack,
      items.map(({ shopItemRefId }) => this.itemRefs.get(shopItemRefId) ?? null),
    );
  }

  // ---- requests and pushes

  async sendSelectShopInfo(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.SelectShopInfo, { activityId });
    this.clear();
    this.activityId = reply.activityId;
    for (const info of reply.infos) this.infos.set(info.refId, info);
    for (const row of this.getRef('selectShopItemRef', reply.activityId)) this.itemRefs.set(row.refId, row);
    this.sendNotification(CmdCode.SelectShopInfo);
  }

  async sendSelectShopConfirm(refId: number, items: readonly { index: number; shopItemRefId: number }[]) {
    const { activityId } = this;
    const { info } = await SocketClient.it.send(CmdCode.SelectShopConfirm, { activityId, refId, items: [...items] });
    this.take(CmdCode.SelectShopConfirm, info);
  }

  private postSelectShopBuyBc({ info, reward }: CmdSelectShopBuyBC) {
    showGains(reward);
    this.take(CmdCode.SelectShopBuyBc, info);
  }

  private take(news: PlainNews, info: CmdSelectShopVO | undefined) {
    if (!info) return;
    this.infos.set(info.refId, info);
    this.sendNotification(news, info.refId);
  }
}

/**
 * State and requests of the lucky wheels (幸运转盘, 名士转盘), which players spin for prizes, once a day for free. Two wheels
 * can be open at the same time.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdConsumeRankShopItemVO } from '../../gen/proto/activity_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdLuckyTurnInfo, CmdLuckyTurnPurchaseUpdateBC } from '../../gen/proto/luckyTurn_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { type CmdBuyType, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { CommonMyRankVO } from '../common/CommonMyRankVO';
import { CommonRankVO } from '../common/CommonRankVO';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { LuckyTurnRefMgr } from './LuckyTurnRefMgr';

/**
 * Keeps the spins of each wheel in that wheel's `LuckyTurnRefMgr`, while the shop purchases and
 * the ranking are held once for all wheels. Replies about a wheel go through `take()`, which also
 * makes it the default for `getInfo()`. Data is stored before the notification goes out, so
 * listeners can read it at once. Rewards from spins travel in a `WheelResult`, and other rewards
 * are shown by `tell()`.
 */
declare global {
  interface NewsBodies {
    [CmdCode.LuckyTurnDigs]: WheelResult;
  }
}

/** Result of one or ten spins. `refs` are the slots that were drawn, and the wheel stops at the first of them. */
export interface WheelResult {
  activityId: string;
  reward: ItemVO[];
  buyType: CmdBuyType;
  refs: readonly number[];
}

export class LuckyTurnProxy extends ActivityStateProxy<LuckyTurnRefMgr> {
  static override readonly NAME = 'LuckyTurnProxy';
  protected override readonly types = [CmdEnumActivityType.LuckyTurn];

  static get re() {
    return registered(this);
  }

  /** Id of the activity that the server's latest reply was about. */
  private last = '';
  /**
   * Purchases by the `refId` of the shop item, without the activity id. An item has an entry only
   * after a purchase reply or broadcast has arrived for it, so `getShopItem()` can return
   * undefined.
   */
  private readonly shop = new Map<number, Pick<CmdConsumeRankShopItemVO, 'refId' | 'buyCount'>>();
  private ranks: CommonRankVO[] = [];
  /**
   * Null until the first ranking reply, and again after `clear()`.
   */
  myRankVO: CommonMyRankVO | null = null;

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.LuckyTurnPurchaseUpdateBc, this, this.onBought);
  }

  override clear() {
    super.clear();
    this.last = '';
    this.shop.clear();
    this.ranks = [];
    this.myRankVO = null;
  }

  protected override make(activityId: string) {
    return new LuckyTurnRefMgr(activityId);
  }

  protected override request(activityId: string) {
    return this.sendLuckyTurnInfo(activityId);
  }

  // ---- data of the prize wheels

  getInfo(activityId = this.last) {
    // Null if the activity has no state, or if its state hasn't received any `turns` yet.
    return this.activityMap.get(activityId)?.turns ?? null;
  }

  getRefMgr(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /** Returns true as soon as the wheel is announced, even if players can't spin it yet. */
  override isOpen(fnId: number) {
    // Compares `fnId` too, because one wheel being announced says nothing about the button of the
    // other.
    return [...this.activityMap.values()].some((wheel) => wheel.info?.isShow && wheel.fnId === fnId);
  }

  /** Returns the cross-server contest that ranks players by their spins. Undefined until the contest is announced. */
  getDynamicActivityRank(kfRefId: number) {
    const contests = DynamicActivityProxy.re.getActivityVOs(CmdEnumActivityType.kfRankActivity);
    // A contest is recognised by the first row of its config table. One whose table has no rows
    // yet is passed over.
    return contests.find((one) => one.isShow && one.rows('kfRankActivityConfigRef')[0]?.refId === kfRefId);
  }

  getShopItem(refId: number) {
    return this.shop.get(refId);
  }

  getRanks(): readonly CommonRankVO[] {
    return this.ranks;
  }

  // ---- requests

  private take(activityId: string, info: CmdLuckyTurnInfo | undefined) {
    // Changes even if the reply has no info. `getInfo()` without an argument then returns what was
    // stored earlier for this activity, or null.
    this.last = activityId;
    if (info) this.stateOf(activityId).turns = info;
  }

  async sendLuckyTurnInfo(activityId: string) {
    const { info } = await SocketClient.it.send(CmdCode.LuckyTurnInfo, { activityId });
    this.take(activityId, info);
    this.sendNotification(CmdCode.LuckyTurnInfo);
    // Has to come after `take()`, so that whoever redraws the city icons finds the new spins.
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  async sendLuckyTurnDigs(activityId: string, buyType: CmdBuyType) {
    const { info, refs, reward } = await SocketClient.it.send(CmdCode.LuckyTurnDigs, { activityId, buyType });
    this.take(activityId, info);
    // These rewards don't go through `tell()`, so `showGains()` isn't called here. Listeners get
    // them together with the drawn slots.
    const result: WheelResult = { activityId, reward: ItemUtils.server2itemList(reward), buyType, refs };
    this.sendNotification(CmdCode.LuckyTurnDigs, result);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  async sendLuckyTurnProcessReward(activityId: string, refId: number) {
    const { info, reward } = await SocketClient.it.send(CmdCode.LuckyTurnProcessReward, { activityId, refId });
    this.take(activityId, info);
    this.tell(CmdCode.LuckyTurnProcessReward, reward);
  }

  async sendLuckyTurnRankLocalInfo(activityId: string) {
    const { rankInfos, myRank } = await SocketClient.it.send(CmdCode.LuckyTurnRankLocalInfo, { activityId });
    this.ranks = rankInfos.map((entry, index) => new CommonRankVO(entry, 0, index));
    // Without an own rank in the reply, an empty object is used, so `myRankVO` is still replaced
    // and no earlier rank remains.
    this.myRankVO = new CommonMyRankVO().setCommonMyRankVO(myRank ?? {});
    this.sendNotification(CmdCode.LuckyTurnRankLocalInfo);
  }

  async sendLuckyTurnShopBuy(activityId: string, refId: number, buyCount: number) {
    const reply = await SocketClient.it.send(CmdCode.LuckyTurnShopBuy, { activityId, refId, buyCount });
    // Without `shopInfo`, the earlier entry stays, but the rewards are still shown and listeners
    // are still notified.
    if (reply.shopInfo) this.shop.set(refId, reply.shopInfo);
    this.tell(CmdCode.LuckyTurnShopBuy, reply.reward, reply);
  }

  private onBought({ id, count, reward }: CmdLuckyTurnPurchaseUpdateBC) {
    // The count replaces the stored one and isn't added to it: if 2 is stored and the broadcast
    // says 3, the entry becomes 3, not 5.
    this.shop.set(id, { refId: id, buyCount: count });
    this.tell(CmdCode.LuckyTurnPurchaseUpdateBc, reward);
  }

  /**
   * Listeners are notified even if `reward` is empty; just the display of gains is skipped then.
   * Only `sendLuckyTurnShopBuy()` passes a body.
   */
  private tell(code: PlainNews, reward: readonly CmdItemVO[], body?: unknown) {
    if (reward.length) showGains(reward);
    this.sendNotification(code, body);
  }
}

/** State and requests of refunded packs (零元购): players buy a pack, and get its price back after some days. */
import { Day } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdZeroBuyInfoRspMsg, CmdZeroBuyPayBC, CmdZeroBuyVO } from '../../gen/proto/welfare_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { type ZeroBuyRef, ZeroBuyRefMgr } from './ZeroBuyRefMgr';

/**
 * Keeps one record for each bought pack, by the pack's `refId`, and works out from it what the
 * player can claim. The full list replaces all records. The payment push and the replies to buying
 * and claiming go through `take` instead, which overwrites a single record. The checks combine
 * these records with the table rows and the server's clock, so their answers can change at
 * midnight without a new message.
 */
interface Bought {
  info?: CmdZeroBuyVO;
  reward: readonly CmdItemVO[];
}

export class ZeroBuyProxy extends BaseProxy {
  static override readonly NAME = 'ZeroBuyProxy';

  static get re() {
    return registered(this);
  }

  private readonly records = new Map<number, CmdZeroBuyVO>();

  override onRegister() {
    SocketClient.it.on(CmdCode.ZeroBuyPayBc, this, (push: CmdZeroBuyPayBC) => this.take(CmdCode.ZeroBuyPayBc, push));
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ZeroBuyInfo, fn: (reply: CmdZeroBuyInfoRspMsg) => this.takeAll(reply) };
  }

  override async dealOClock() {
    await this.sendZeroBuyInfo();
  }

  override clear() {
    this.records.clear();
  }

  // ---- refunds and daily rewards

  getZeroBuyInfo(refId: number) {
    return this.records.get(refId);
  }

  /** Returns true if the player has bought all packs, and claimed all refunds and daily rewards. */
  isGetAllReward() {
    return ZeroBuyRefMgr.it.getZeroBuyRefs().every(({ refId, dailyReward, days }) => {
      const record = this.records.get(refId);
      // A pack without a record makes the result false. Daily rewards are compared by number, so
      // the claimed days must be distinct.
      return !!record?.receivedReturnReward && (!dailyReward || record.dailyRewardDays.length >= days);
    });
  }

  /** Returns the number of days until the player can claim the refund for a pack. */
  getDaysLeft({ refId, days }: ZeroBuyRef) {
    // With `days` 3, this gives 2 on the day of the purchase, 0 two days later, and negative
    // numbers after that. Without a record the purchase time counts as 0, so the result only means
    // something for a bought pack.
    return days - 1 - this.getDaysSince(refId);
  }

  isRefundDue(row: ZeroBuyRef) {
    const record = this.records.get(row.refId);
    return !!record && !record.receivedReturnReward && this.getDaysLeft(row) <= 0;
  }

  isDailyRewardDue({ refId, dailyReward, days }: ZeroBuyRef) {
    const record = this.records.get(refId);
    if (!record || !dailyReward) return false;
    // Day numbers start at 1. With `days` 7, a pack bought two days ago gives 3, so days 1 to 3
    // are checked, and a missed day stays due until it is claimed.
    const begun = Math.min(days, this.getDaysSince(refId) + 1);
    return Array.from({ length: begun }, (_, index) => index + 1).some((day) => !record.dailyRewardDays.includes(day));
  }

  /** Returns the number of days since the player bought a pack, 0 on the same day. */
  private getDaysSince(refId: number) {
    const bought = Number(this.records.get(refId)?.buyTime ?? 0);
    // Counts from the start of the purchase day, so a pack bought at 23:00 is already one day old
    // at midnight.
    return Math.floor((TimerUtils.serverTime - TimerUtils.zeroPoint(bought)) / Day);
  }

  // ---- requests

  async sendZeroBuyInfo() {
    this.takeAll(await SocketClient.it.send(CmdCode.ZeroBuyInfo, {}));
  }

  async sendZeroBuy(refId: number) {
    this.take(CmdCode.ZeroBuy, await SocketClient.it.send(CmdCode.ZeroBuy, { refId }));
  }

  async sendZeroBuyReturnReward(refId: number) {
    this.take(CmdCode.ZeroBuyReturnReward, await SocketClient.it.send(CmdCode.ZeroBuyReturnReward, { refId }));
  }

  async sendZeroBuyDailyReward(refId: number, day: number) {
    this.take(CmdCode.ZeroBuyDailyReward, await SocketClient.it.send(CmdCode.ZeroBuyDailyReward, { refId, day }));
  }

  private takeAll({ info }: CmdZeroBuyInfoRspMsg) {
    this.records.clear();
    for (const record of info) this.records.set(record.refId, record);
    EventCenter.eventAll(CmdCode.ZeroBuyInfo);
  }

  private take(news: PlainNews, { info, reward }: Bought) {
    // Must come before the event, so that listeners read the new state. Without `info` the old
    // record stays.
    if (info) this.records.set(info.refId, info);
    showGains(reward);
    EventCenter.eventAll(news);
  }
}

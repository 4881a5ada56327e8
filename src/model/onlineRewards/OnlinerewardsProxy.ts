/** Rewards for the time that the player spends in the game each day. */
import { Minute, Second } from '../../core/defs/Constants';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { type OnlinerewardsRef, OnlinerewardsRefMgr } from './OnlinerewardsRefMgr';

interface Taken {
  readonly refIds: readonly number[];
  readonly vipRefIds: readonly number[];
}

export class OnlinerewardsProxy extends BaseProxy {
  static override readonly NAME = 'OnlinerewardsProxy';

  static get re() {
    return registered(this);
  }

  private taken: Taken = { refIds: [], vipRefIds: [] };
  /** Since when the time counts that the server hasn't. */
  private start = 0;

  override clear() {
    this.taken = { refIds: [], vipRefIds: [] };
    this.start = 0;
  }

  override async dealOClock() {
    this.taken = { ...this.taken, refIds: [] };
    GlobalData.player.dailyOnlineTime = 0;
    this.start = TimerUtils.serverTime;
  }

  async sendOnlineRewardInfo() {
    const { refIds, vipRefIds } = await SocketClient.it.send(CmdCode.OnlineRewardInfo, {});
    this.taken = { refIds, vipRefIds };
    // What she played before midnight is yesterday's.
    this.start = Math.max(GlobalData.player.lastLoginTime, TimerUtils.getNowZeroPoint());
    this.setExpireTimer();
    this.sendNotification(CmdCode.OnlineRewardInfo);
  }

  async sendOnlineRewardGet() {
    const { refIds, vipRefIds, reward } = await SocketClient.it.send(CmdCode.OnlineRewardGet, {});
    this.taken = { refIds, vipRefIds };
    showGains(reward);
    this.sendNotification(CmdCode.OnlineRewardGet);
  }

  /** Some reward of today is still to fetch. */
  isOpen() {
    const { length } = OnlinerewardsRefMgr.it.getRefs();
    return this.taken.refIds.length < length || this.taken.vipRefIds.length < length;
  }

  isReward(refId: number) {
    return this.taken.refIds.includes(refId);
  }

  isVipReward(refId: number) {
    return this.taken.vipRefIds.includes(refId);
  }

  /** Today's time in the game, in milliseconds. */
  getDailyOnlineTime() {
    return GlobalData.player.dailyOnlineTime * Second + TimerUtils.serverTime - this.start;
  }

  /** How long it still takes; 0 or less once it is reached. */
  timeLeft({ onlineminute }: OnlinerewardsRef) {
    return onlineminute * Minute - this.getDailyOnlineTime();
  }

  /** Tells the badge when the next times come. */
  setExpireTimer() {
    for (const row of OnlinerewardsRefMgr.it.getRefs()) {
      const left = this.timeLeft(row);
      if (left <= 0) continue;
      ExpireTimerProxy.re.add(TimerUtils.serverTime + left, { name: NotifyName.OnlinerewardsTime, body: row.refId });
    }
  }
}

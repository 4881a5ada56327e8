/** State and requests of the online time rewards (在线奖励): players claim them for the time spent in the game today. */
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
  /** Rewards that the player has claimed a second time, which needs a certain VIP level. */
  readonly vipRefIds: readonly number[];
}

export class OnlinerewardsProxy extends BaseProxy {
  static override readonly NAME = 'OnlinerewardsProxy';

  static get re() {
    return registered(this);
  }

  private taken: Taken = { refIds: [], vipRefIds: [] };
  /**
   * When the client began to count the time in the game. `GlobalData.player.dailyOnlineTime` contains the time before
   * that.
   */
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
    // Time before midnight doesn't count for today's rewards.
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

  /**
   * Returns true if some of today's rewards haven't been claimed yet, even if the player still has to wait for them.
   */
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

  /** Returns how many milliseconds the player has spent in the game today. */
  getDailyOnlineTime() {
    return GlobalData.player.dailyOnlineTime * Second + TimerUtils.serverTime - this.start;
  }

  /**
   * Returns the milliseconds until the player has spent enough time for the reward. 0 or less if that time is reached.
   */
  timeLeft({ onlineminute }: OnlinerewardsRef) {
    return onlineminute * Minute - this.getDailyOnlineTime();
  }

  /** Sets timers that update the badge when the next rewards can be claimed. */
  setExpireTimer() {
    for (const row of OnlinerewardsRefMgr.it.getRefs()) {
      const left = this.timeLeft(row);
      if (left <= 0) continue;
      ExpireTimerProxy.re.add(TimerUtils.serverTime + left, { name: NotifyName.OnlinerewardsTime, body: row.refId });
    }
  }
}

/**
 * State and requests of the advertisement rewards (财神赐福).
 * Each advertisement gives a small reward. Players get larger ones when they have watched a certain number in one day.
 */
import { GameUtil } from '../../core/util/GameUtil';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdAdInfoRspMsg } from '../../gen/proto/adReward_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { AdRefMgr } from './AdRefMgr';

export class ADGodBlessProxy extends BaseProxy {
  static override readonly NAME = 'ADGodBlessProxy';

  static get re() {
    return registered(this);
  }

  /** How many advertisements the player has watched today. */
  count = 0;
  /** Milestones whose reward the player has claimed today. A milestone is a number of watched advertisements. */
  rewardCount: number[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.AdInfo, fn: (reply: CmdAdInfoRspMsg) => this.onInfo(reply) };
  }

  override async dealOClock() {
    await this.sendAdInfo();
  }

  override clear() {
    this.count = 0;
    this.rewardCount = [];
  }

  /** How many advertisements the player can watch per day. */
  get limit() {
    return GameUtil.getConstantRefNumber('ADCount');
  }

  isReceive(count: number) {
    return this.rewardCount.includes(count);
  }

  isCanReward(count: number) {
    return count <= this.count && !this.isReceive(count);
  }

  isAllReward() {
    return AdRefMgr.it.getAdRefs().every(({ count }) => this.isReceive(count));
  }

  // ---- requests

  async sendAdInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.AdInfo));
  }

  async sendAdWatch() {
    const { count, reward } = await SocketClient.it.send(CmdCode.AdWatch);
    this.count = count;
    showGains(reward);
    this.sendNotification(CmdCode.AdWatch);
  }

  async sendAdGetReward(countRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.AdGetReward, { countRefId });
    this.rewardCount.push(reply.countRefId);
    showGains(reply.reward);
    this.sendNotification(CmdCode.AdGetReward);
  }

  private onInfo({ count, rewardCount }: CmdAdInfoRspMsg) {
    this.count = count;
    this.rewardCount = [...rewardCount];
    this.sendNotification(CmdCode.AdInfo);
  }
}

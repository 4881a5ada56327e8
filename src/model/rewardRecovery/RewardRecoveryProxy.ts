/**
 * State and requests of missed rewards (奖励找回): players can still claim the daily rewards of the last days, all at once.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdRetrieveInfoRspMsg, CmdRetrieveVO } from '../../gen/proto/retrieve_pb';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';

export class RewardRecoveryProxy extends BaseProxy {
  static override readonly NAME = 'RewardRecoveryProxy';

  static get re() {
    return registered(this);
  }

  /** Missed rewards, with one record for each feature. */
  listReward: CmdRetrieveVO[] = [];
  /** Number of days for which the player can get back missed rewards: the highest value of `days` in `listReward`. */
  days = 0;

  get hasRedPoint() {
    return this.listReward.length > 0;
  }

  get redPointPath() {
    return RPPathMgr.prePath(eFnId.rewardRecovery);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.RetrieveInfo, fn: (reply: CmdRetrieveInfoRspMsg) => this.postRetrieveInfo(reply) };
  }

  override async dealOClock() {
    await this.sendRewardRecoveryInfo();
    await super.dealOClock();
  }

  override clear() {
    this.listReward = [];
    this.days = 0;
  }

  async sendRewardRecoveryInfo() {
    this.postRetrieveInfo(await SocketClient.it.send(CmdCode.RetrieveInfo, {}));
  }

  postRetrieveInfo({ list }: CmdRetrieveInfoRspMsg) {
    this.listReward = list.filter(({ rewards }) => rewards.length);
    this.days = Math.max(0, ...this.listReward.map(({ days }) => days));
    this.tell(CmdCode.RetrieveInfo);
  }

  async sendRewardRecoveryGet() {
    const { rewards } = await SocketClient.it.send(CmdCode.RetrieveGet, {});
    this.clear();
    showGains(rewards);
    this.tell(CmdCode.RetrieveGet);
  }

  private tell(code: PlainNews) {
    EventCenter.event(NotifyName.MAIN_CITY_UPDATE_ICON);
    this.sendNotification(code);
  }
}

/** State and requests of destiny (天命), where players buy lasting bonuses, suits and packs. */
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdDestinyInfoRspMsg } from '../../gen/proto/destiny_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { withIncomeFrame } from '../building/incomeFrame';
import { showGains } from '../item/showGains';
import { DestinyRefMgr } from './DestinyRefMgr';
import { DestinyVO } from './DestinyVO';
import { effectSum } from './destinyEffects';

export class DestinyProxy extends BaseProxy {
  static override readonly NAME = 'DestinyProxy';

  static get re() {
    return registered(this);
  }

  private vo: DestinyVO | null = null;

  override getInitReqFns() {
    return { cmdCode: CmdCode.DestinyInfo, fn: (reply: CmdDestinyInfoRspMsg) => this.store(reply) };
  }

  override async dealOClock() {
    await this.sendDestinyInfoReqMsg();
  }

  override clear() {
    this.vo = null;
  }

  getDestinyVO() {
    return this.vo;
  }

  // ---- bonuses for other features, and badges

  /**
   * Returns the total effect of the lasting bonuses that the player has bought. `effectId` chooses the effect, such as
   * more attempts per day.
   */
  getPrivigeNum(effectId: number) {
    const { vo } = this;
    const bought = DestinyRefMgr.it.getDestinyPrivigeRefs().filter(({ refId }) => vo?.activePrivileges.includes(refId));
    return effectSum(DestinyRefMgr.it.getDestinyPrivigeEffectRef(effectId), bought);
  }

  /**
   * Returns the total effect of the packs that the player has bought. `effectId` chooses the effect, such as more
   * attempts per day.
   */
  getDestinyComeNum(effectId: number) {
    const bought = DestinyRefMgr.it.getDestinyComeRefs().filter(({ refId }) => this.vo?.comesDict.has(refId));
    return effectSum(DestinyRefMgr.it.getDestinyPrivigeEffectRef(effectId), bought);
  }

  /** Returns true if the player has bought this lasting bonus and can claim its daily reward. */
  isDestinyPrivigeRed(refId: number) {
    const { vo } = this;
    return !!vo && vo.activePrivileges.includes(refId) && !vo.dailyPrivileges.includes(refId);
  }

  isDestinyPrivigesRed() {
    return DestinyRefMgr.it.getDestinyPrivigeRefs().some(({ refId }) => this.isDestinyPrivigeRed(refId));
  }

  // ---- requests

  async sendDestinyInfoReqMsg() {
    this.store(await SocketClient.it.send(CmdCode.DestinyInfo, {}));
  }

  async sendDestinyPrivilegeBuyReqMsg(refId: number) {
    const { activePrivileges, reward } = await SocketClient.it.send(CmdCode.DestinyPrivilegeBuy, { refId });
    withIncomeFrame(() => Object.assign(this.vo ?? {}, { activePrivileges }));
    this.show(CmdCode.DestinyPrivilegeBuy, reward);
  }

  async sendDestinyStoreBuyReqMsg(refId: number) {
    const { stores, reward } = await SocketClient.it.send(CmdCode.DestinyStoreBuy, { refId });
    this.vo?.setStores(stores);
    this.show(CmdCode.DestinyStoreBuy, reward);
  }

  async sendDestinyComeBuyReqMsg(refId: number) {
    const { comes, reward } = await SocketClient.it.send(CmdCode.DestinyComeBuy, { refId });
    this.vo?.setComes(comes);
    this.show(CmdCode.DestinyComeBuy, reward);
  }

  async sendDestinyPrivilegeDailyRewardReqMsg(refId: number) {
    const { dailyPrivileges, reward } = await SocketClient.it.send(CmdCode.DestinyPrivilegeDailyReward, { refId });
    Object.assign(this.vo ?? {}, { dailyPrivileges });
    this.show(CmdCode.DestinyPrivilegeDailyReward, reward);
  }

  private show(news: PlainNews, reward: readonly CmdItemVO[]) {
    showGains(reward);
    this.sendNotification(news);
  }

  private store({ destinyInfo }: CmdDestinyInfoRspMsg) {
    this.vo = DestinyVO.create(destinyInfo);
    this.sendNotification(CmdCode.DestinyInfo);
  }
}

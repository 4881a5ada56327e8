/** The player's privilege cards: which she has bought, whether today's reward waits, and what they add elsewhere. */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type {
  CmdPrivilegeCardInfo,
  CmdPrivilegeCardInfoRspMsg,
  CmdPrivilegeCardPayBC,
} from '../../gen/proto/privilegeCard_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { type PrivilegeEffectRef, PrivilegeRefMgr } from './PrivilegeRefMgr';
import { effectNumber } from './privilegeEffects';

export class PrivilegeProxy extends BaseProxy {
  static override readonly NAME = 'PrivilegeProxy';

  static get re() {
    return registered(this);
  }

  private readonly infos = new Map<number, CmdPrivilegeCardInfo>();

  override onRegister() {
    SocketClient.it.on(CmdCode.PrivilegeCardPayBc, this, this.onBought);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.PrivilegeCardInfo, fn: (reply: CmdPrivilegeCardInfoRspMsg) => this.merge(reply.infos) };
  }

  /** A new day brings new rewards to who has a card. */
  override async dealOClock() {
    if ([...this.infos.values()].some(({ buy }) => buy)) await this.sendPrivilegeCardInfo();
  }

  override clear() {
    this.infos.clear();
  }

  getInfo(refId: number) {
    return this.infos.get(refId);
  }

  /** Whether today's reward of a card waits for her. */
  isWaiting(refId: number) {
    const info = this.getInfo(refId);
    return !!info?.buy && !info.dailyReward;
  }

  // ---- what the cards add

  getPrivigeNum(effectRefId: number) {
    return this.numberOf(PrivilegeRefMgr.it.getEffectRef(effectRefId));
  }

  getPrivigeTypeNum(type: number, effectId: number) {
    return this.numberOf(PrivilegeRefMgr.it.getTypeEffect(type, effectId));
  }

  private numberOf(effect: PrivilegeEffectRef | null | undefined) {
    return effectNumber(effect, PrivilegeRefMgr.it.getCardRefs(), ({ refId }) => !!this.getInfo(refId)?.buy);
  }

  // ---- requests

  async sendPrivilegeCardInfo() {
    const { infos } = await SocketClient.it.send(CmdCode.PrivilegeCardInfo, {});
    this.merge(infos);
    this.sendNotification(CmdCode.PrivilegeCardInfo);
  }

  async sendPrivilegeCardDailyReward(refId: number) {
    const { info, reward } = await SocketClient.it.send(CmdCode.PrivilegeCardDailyReward, { refId });
    if (info) this.merge([info]);
    showGains(reward);
    this.sendNotification(CmdCode.PrivilegeCardDailyReward);
  }

  private onBought({ info, reward }: CmdPrivilegeCardPayBC) {
    if (info) this.merge([info]);
    showGains(reward);
    this.sendNotification(CmdCode.PrivilegeCardPayBc);
  }

  private merge(infos: readonly CmdPrivilegeCardInfo[]) {
    for (const info of infos) this.infos.set(info.refId, info);
  }
}

/** State and requests of privilege cards (特权令): players buy a card once for daily rewards and lasting bonuses. */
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

  /** Loads the cards again at midnight, because bought cards have a new daily reward. */
  override async dealOClock() {
    if ([...this.infos.values()].some(({ buy }) => buy)) await this.sendPrivilegeCardInfo();
  }

  override clear() {
    this.infos.clear();
  }

  getInfo(refId: number) {
    return this.infos.get(refId);
  }

  /** Returns true if the player can claim today's reward of a card. */
  isWaiting(refId: number) {
    const info = this.getInfo(refId);
    return !!info?.buy && !info.dailyReward;
  }

  // ---- bonuses of privilege cards

  /** Returns the size of the bonus with this id, or 0 if none of the player's cards has it. */
  getPrivigeNum(effectRefId: number) {
    return this.numberOf(PrivilegeRefMgr.it.getEffectRef(effectRefId));
  }

  /** Returns the size of the bonus with this type and `effectId`, or 0 if none of the player's cards has it. */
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

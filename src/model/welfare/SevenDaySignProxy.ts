/**
 * State and requests of the seven-day sign-in (七日签到): a reward for each of the first seven days on which the player
 * logs in.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdSevenDaySignInfoRspMsg } from '../../gen/proto/welfare_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains } from '../item/showGains';

const DAYS = 7;

export class SevenDaySignProxy extends BaseProxy {
  static override readonly NAME = 'SevenDaySignProxy';

  static get re() {
    return registered(this);
  }

  cumulativeLoginDays = 0;
  /** Days whose reward the player has claimed. */
  receivedRefId: number[] = [];

  override getInitReqFns() {
    if (!this.isActivite) return null;
    return { cmdCode: CmdCode.SevenDaySignInfo, fn: (reply: CmdSevenDaySignInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.cumulativeLoginDays = 0;
    this.receivedRefId = [];
  }

  /** Reloads the sign-in at midnight, because a new login day begins for players who are still online. */
  override async dealOClock() {
    if (this.isActivite) await this.sendCmdSevenDaySignInfoReqMsg();
  }

  /** False when the seven days are over and the player has claimed all rewards. */
  get isActivite() {
    return this.cumulativeLoginDays <= DAYS || this.receivedRefId.length < DAYS;
  }

  isReceiveAppointDay(day: number) {
    return this.receivedRefId.includes(day);
  }

  /** Returns true if the player can claim the reward for this day now. */
  canReceive(day: number) {
    return day <= this.cumulativeLoginDays && !this.isReceiveAppointDay(day);
  }

  async sendCmdSevenDaySignInfoReqMsg() {
    this.onInfo(await SocketClient.it.send(CmdCode.SevenDaySignInfo, {}));
  }

  async sendCmdSevenDaySignReqMsg(day: number) {
    const { receivedRefId, reward } = await SocketClient.it.send(CmdCode.SevenDaySign, { refId: day });
    this.receivedRefId = [...receivedRefId];
    showGains(reward, { queued: true });
    EventCenter.eventAll(CmdCode.SevenDaySign);
  }

  /**
   * Opens a pop-up about the seven-day sign-in after each login, until the player has claimed the second day's reward.
   */
  getSlap() {
    if (!OpenMgr.checkOpenId(eFnId.sevenDaySign) || !this.isActivite || this.isReceiveAppointDay(2)) return;
    if (!DynamicActivityProxy.re.isPumpMuted) EventCenter.eventAll(NotifyName.WELFARE_SEVEN_DAY_SIGN);
  }

  private onInfo({ cumulativeLoginDays, receivedRefId }: CmdSevenDaySignInfoRspMsg) {
    this.cumulativeLoginDays = cumulativeLoginDays;
    this.receivedRefId = [...receivedRefId];
    EventCenter.eventAll(CmdCode.SevenDaySignInfo);
  }
}

/** The banquet: who led the last contests sits there for a day, and one of them may be consulted. */
import { Day } from '../../core/defs/Constants';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdDynamicBanquetInfoRspMsg, CmdDynamicBanquetTakeRewardRspMsg } from '../../gen/proto/rankActivity_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGainTips } from '../item/showGains';

declare global {
  interface NewsBodies {
    [CmdCode.DynamicBanquetInfo]: CmdDynamicBanquetInfoRspMsg;
    [CmdCode.DynamicBanquetTakeReward]: CmdDynamicBanquetTakeRewardRspMsg;
  }
}

export class BanquetProxy extends BaseProxy {
  static override readonly NAME = 'BanquetProxy';

  static get re() {
    return registered(this);
  }

  private consulted = 0;
  private lastEnd = 0;

  /** A contest may have ended: its first sits down, and the hub has the page from then on. */
  override onRegister() {
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, () => void this.sendBanquetInfo());
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.DynamicBanquetInfo, fn: (reply: CmdDynamicBanquetInfoRspMsg) => this.take(reply) };
  }

  override clear() {
    this.consulted = this.lastEnd = 0;
  }

  /** Everybody may consult somebody again. */
  override async dealOClock() {
    if (!this.isBanquetDisappear()) await this.sendBanquetInfo();
  }

  /** The title that she has consulted, 0 for none yet. */
  get index() {
    return this.consulted;
  }

  get lastActivityEndTime() {
    return this.lastEnd;
  }

  isBanquetDisappear() {
    return this.lastEnd <= 0 || TimerUtils.serverTime >= this.lastEnd + Day;
  }

  /** It goes on, and she hasn't consulted anybody yet. */
  get canConsult() {
    return !this.consulted && !this.isBanquetDisappear();
  }

  async sendBanquetInfo() {
    this.take(await SocketClient.it.send(CmdCode.DynamicBanquetInfo, {}));
  }

  async sendBanquetTakeReward(index: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicBanquetTakeReward, { index });
    showGainTips(reply.reward);
    this.consulted = reply.index;
    EventCenter.eventAll(CmdCode.DynamicBanquetTakeReward, reply);
  }

  private take(reply: CmdDynamicBanquetInfoRspMsg) {
    this.consulted = reply.index;
    this.lastEnd = longToNumber(reply.lastActivityEndTime);
    this.sendNotification(CmdCode.DynamicBanquetInfo, reply);
  }
}

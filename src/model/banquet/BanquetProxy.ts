/**
 * State and requests of the winners' banquet (名流宴).
 * Winners of ranking contests attend for a day. Each player can ask one of them for advice, which gives a reward.
 */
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

  /**
   * Id of the banquet guest whom the player has asked for advice today, 0 for none. It is the id of the guest's title.
   */
  private consulted = 0;
  /** When the last ranking contest ended. After that, the banquet for its winner is open for one day. */
  private lastEnd = 0;

  /** Loads the banquet when a contest may have ended, because the winner attends from then on. */
  override onRegister() {
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, () => void this.sendBanquetInfo());
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.DynamicBanquetInfo, fn: (reply: CmdDynamicBanquetInfoRspMsg) => this.take(reply) };
  }

  override clear() {
    this.consulted = this.lastEnd = 0;
  }

  /** Reloads the banquet at midnight, because the player can then ask a guest for advice again. */
  override async dealOClock() {
    if (!this.isBanquetDisappear()) await this.sendBanquetInfo();
  }

  get index() {
    return this.consulted;
  }

  get lastActivityEndTime() {
    return this.lastEnd;
  }

  /** Returns true if no banquet takes place at the moment. */
  isBanquetDisappear() {
    return this.lastEnd <= 0 || TimerUtils.serverTime >= this.lastEnd + Day;
  }

  /** True if the banquet is open, and the player hasn't asked anybody for advice today. */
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

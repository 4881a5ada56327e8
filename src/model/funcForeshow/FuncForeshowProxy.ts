/**
 * State and requests of the feature preview (新功能预告): when a listed feature is unlocked, the player can claim a gift.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdFuncForeShowInfoRspMsg, CmdFuncForeShowVO } from '../../gen/proto/funcOpen_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGainTips } from '../item/showGains';

export class FuncForeshowProxy extends BaseProxy {
  static override readonly NAME = 'FuncForeshowProxy';

  static get re() {
    return registered(this);
  }

  private _infos: readonly CmdFuncForeShowVO[] = [];

  override getInitReqFns() {
    return { cmdCode: CmdCode.FuncForeShowInfo, fn: (reply: CmdFuncForeShowInfoRspMsg) => this.take(reply) };
  }

  override clear() {
    this._infos = [];
  }

  getInfo(fnId: number) {
    return this._infos.find(({ refId }) => refId === fnId);
  }

  /** Claims the gift for a feature that the player has unlocked. */
  async send2985(refId: number) {
    const { info, reward } = await SocketClient.it.send(CmdCode.FuncForeShowReward, { refId });
    const known = info && this.getInfo(info.refId);
    if (known) Object.assign(known, { progress: info.progress, state: info.state });
    showGainTips(reward);
    this.sendNotification(CmdCode.FuncForeShowReward);
  }

  private take({ infos }: CmdFuncForeShowInfoRspMsg) {
    this._infos = infos;
    this.sendNotification(CmdCode.FuncForeShowInfo);
  }
}

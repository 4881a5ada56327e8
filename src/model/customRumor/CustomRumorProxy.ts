/**
 * State and requests of the payment titles (名动江湖): players get titles and daily rewards for payments. When a player
 * with such a title logs in, other players are notified.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type {
  CmdCustomRumorInfo,
  CmdCustomRumorInfoRspMsg,
  CmdCustomRumorLoginBC,
} from '../../gen/proto/customRumor_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { type CustomRumorRef, CustomRumorRefMgr } from './CustomRumorRefMgr';

export class CustomRumorProxy extends BaseProxy {
  static override readonly NAME = 'CustomRumorProxy';

  static get re() {
    return registered(this);
  }

  private readonly infos = new Map<number, CmdCustomRumorInfo>();

  override onRegister() {
    SocketClient.it.on(CmdCode.CustomRumorLoginBc, this, this.onLogin);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.CustomRumorInfo, fn: ({ infos }: CmdCustomRumorInfoRspMsg) => this.setInfos(infos) };
  }

  override clear() {
    this.infos.clear();
  }

  /**
   * At midnight, empties the list of players whom this player has muted, so that their logins are announced again. Also
   * reloads which daily rewards are claimed.
   */
  override async dealOClock() {
    this.saveMuted([]);
    await this.sendCustomRumorInfo();
  }

  getInfo(refId: number) {
    return this.infos.get(refId);
  }

  setInfos(infos: readonly CmdCustomRumorInfo[]) {
    for (const info of infos) this.infos.set(info.refId, info);
  }

  /** Returns true if the player has paid enough for the title. */
  isEarned({ payAmount }: CustomRumorRef) {
    return Math.floor(GlobalData.player.accCharge) >= payAmount;
  }

  /** Returns true if the player has paid enough for the title, and hasn't claimed today's reward. */
  canClaim(row: CustomRumorRef) {
    return this.isEarned(row) && !this.getInfo(row.refId)?.dailyReward;
  }

  get rows() {
    return CustomRumorRefMgr.it.getRefs();
  }

  async sendCustomRumorInfo() {
    const { infos } = await SocketClient.it.send(CmdCode.CustomRumorInfo);
    this.setInfos(infos);
    this.sendNotification(CmdCode.CustomRumorInfo);
  }

  async sendCustomRumorDailyReward(refId: number) {
    const { info, reward } = await SocketClient.it.send(CmdCode.CustomRumorDailyReward, { refId });
    if (info) this.setInfos([info]);
    showGains(reward);
    this.sendNotification(CmdCode.CustomRumorDailyReward);
  }

  // ---- messages when other players log in

  /** IDs of the players whom this player has muted. Their logins aren't announced to this player until midnight. */
  private get muted() {
    return CommonProxy.re.getJson<number[]>(CommonName.CustomRumor, []);
  }

  mute(playerId: number) {
    this.saveMuted([...this.muted, playerId]);
  }

  private saveMuted(ids: readonly number[]) {
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.CustomRumor, JSON.stringify(ids), true);
  }

  private onLogin(news: CmdCustomRumorLoginBC) {
    if (!GlobalData.isPlayer || news.playerId === GlobalData.player.playerId) return;
    if (!this.muted.includes(news.playerId)) this.sendNotification(NotifyName.CustomRumorPop, news);
    this.sendNotification(CmdCode.CustomRumorLoginBc, news);
  }
}

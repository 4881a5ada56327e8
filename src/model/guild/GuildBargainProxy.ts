/** State and requests of the guild discount (众人砍价): members lower the price of a pack one by one, then buy it. */
import { Second } from '../../core/defs/Constants';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdGuildBargainActivityBC,
  CmdGuildBargainActivityInfoRspMsg,
  CmdGuildBargainActivityVO,
} from '../../gen/proto/guildBargain_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { GuildBargainRefMgr } from './config/GuildBargainRefMgr';
import { isMember } from './isMember';

export class GuildBargainProxy extends BaseProxy {
  static override readonly NAME = 'GuildBargainProxy';

  static get re() {
    return registered(this);
  }

  /** Packs that are sold now. Each is identified by its start time. */
  activity: CmdGuildBargainActivityVO[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.GuildBargainActivityBc, this, this.onChanged);
    EventCenter.ED.on(CmdCode.GuildExit, this, this.clear);
    // Packs can appear and disappear on the hour, so the client loads them again.
    SocketClient.it.on(CmdCode.HourRefreshBc, this, () => {
      if (this.activity.length) void this.sendGuildBargainInfoActivityReqMsg();
    });
  }

  override getInitReqFns() {
    if (!isMember()) return null;
    const fn = (reply: CmdGuildBargainActivityInfoRspMsg) => this.onInfo(reply);
    return { cmdCode: CmdCode.GuildBargainActivityInfo, fn };
  }

  override clear() {
    this.activity = [];
  }

  // ---- packs with a guild discount

  private find(startTime: number) {
    return this.activity.find((one) => longToNumber(one.startTime) === startTime);
  }

  getActivityBuy(startTime: number) {
    return !!this.find(startTime)?.buy;
  }

  findActivityElseFirst(startTime: number): CmdGuildBargainActivityVO | undefined {
    return this.find(startTime) ?? this.activity[0];
  }

  /** Returns when the sale that began at `startTime` ends. */
  endOf(startTime: number) {
    return startTime + (GuildBargainRefMgr.it.getAllRefs()[0]?.duration ?? 0) * Second;
  }

  /**
   * Returns true if the player can lower the price of the pack that went on sale at `startTime`. Only the first few
   * guild members can do that, once each.
   */
  canBargain(startTime: number, playerId = GlobalData.player.playerId) {
    const info = this.findActivityElseFirst(startTime)?.info ?? [];
    const [row] = GuildBargainRefMgr.it.getAllRefs();
    return !info.some((one) => one.playerId === playerId) && !(row && info.length >= row.limit);
  }

  // ---- requests

  async sendGuildBargainInfoActivityReqMsg() {
    this.onInfo(await SocketClient.it.send(CmdCode.GuildBargainActivityInfo, {}));
  }

  private onInfo({ infos }: CmdGuildBargainActivityInfoRspMsg) {
    this.activity = infos;
    this.sendNotification(CmdCode.GuildBargainActivityInfo);
  }

  async sendGuildBargainActivityReqMsg(startTime: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildBargainActivity, { startTime: BigInt(startTime) });
    const activity = this.find(longToNumber(reply.startTime));
    if (activity) activity.info = reply.info;
    this.sendNotification(CmdCode.GuildBargainActivity);
  }

  async sendGuildBargainActivityExitReqMsg() {
    await SocketClient.it.send(CmdCode.GuildBargainActivityExit, {});
  }

  async sendGuildBargainActivityBuyReqMsg(startTime: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildBargainActivityBuy, { startTime: BigInt(startTime) });
    const activity = this.find(longToNumber(reply.startTime));
    if (activity) activity.buy = true;
    showGains(reply.reward);
    this.sendNotification(CmdCode.GuildBargainActivityBuy);
  }

  private onChanged({ info }: CmdGuildBargainActivityBC) {
    if (!info) return;
    const index = this.activity.findIndex(({ startTime }) => startTime === info.startTime);
    if (index < 0) this.activity.push(info);
    else this.activity[index] = info;
    this.sendNotification(CmdCode.GuildBargainActivityBc);
  }
}

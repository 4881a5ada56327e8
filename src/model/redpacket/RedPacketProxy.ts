/** State and requests of red packets (红包): players give out diamonds, and others take a share. */
import { GameUtil } from '../../core/util/GameUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdRedPacketBaseInfo,
  CmdRedPacketInfo,
  CmdRedPacketListRspMsg,
  CmdRedPacketNewBC,
  CmdRedPacketPlayerInfoRspMsg,
  CmdRedPacketSendBC,
} from '../../gen/proto/redPacket_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GlobalData } from '../player/GlobalData';
import { RedpacketMgr } from './RedpacketMgr';

declare global {
  interface NewsBodies {
    [CmdCode.RedPacketNewBc]: CmdRedPacketBaseInfo[];
    [CmdCode.RedPacketSendBc]: CmdRedPacketInfo;
    [CmdCode.RedPacketTakeReward]: CmdRedPacketInfo | null;
  }
}

const SECOND = 1000;

/** State of a red packet for the player. Lists are sorted by these numbers. */
export enum PacketState {
  /** The player can take a share of the diamonds. */
  Open = -1,
  /** The player has taken a share of the red packet. */
  Taken = 0,
  /** Other players have taken all shares of the red packet. */
  Empty = 1,
  /** The red packet has expired. */
  Over = 2,
}

export class RedPacketProxy extends BaseProxy {
  static override readonly NAME = 'RedPacketProxy';

  static get re() {
    return registered(this);
  }

  /** True if the player has given out a red packet since they last looked at the list of their own red packets. */
  redpacketRecordNew = false;
  /** Red packets that were given out on the player's server or in their guild. */
  private _redpacketReceivedArr: CmdRedPacketInfo[] = [];
  /** Red packets that the player can give out. */
  private _redpacketSendArr: CmdRedPacketBaseInfo[] = [];
  /** How many shares of red packets the player has taken today. */
  private _canReceivedRedPacket = 0;

  override onRegister() {
    SocketClient.it.on(CmdCode.RedPacketSendBc, this, this.onSent);
    SocketClient.it.on(CmdCode.RedPacketNewBc, this, this.onNew);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.RedPacketPlayerInfo, fn: (reply: CmdRedPacketPlayerInfoRspMsg) => this.takeCount(reply) },
      { cmdCode: CmdCode.RedPacketList, fn: (reply: CmdRedPacketListRspMsg) => this.takeList(reply) },
    ];
  }

  /**
   * At midnight, loads how many shares of red packets the player has taken today, because the server has reset this
   * number.
   */
  override async dealOClock() {
    await this.sendRedPacketPlayerInfo();
  }

  override clear() {
    this._redpacketReceivedArr = [];
    this._redpacketSendArr = [];
    this._canReceivedRedPacket = 0;
    this.redpacketRecordNew = false;
  }

  // ---- requests

  async sendRedPacketPlayerInfo() {
    this.takeCount(await SocketClient.it.send(CmdCode.RedPacketPlayerInfo));
  }

  private takeCount({ canReceivedRedPacket }: CmdRedPacketPlayerInfoRspMsg) {
    this._canReceivedRedPacket = canReceivedRedPacket;
    this.sendNotification(CmdCode.RedPacketPlayerInfo);
  }

  async sendRedPacketInfo(uniqueId: number, playerId: number) {
    const { info } = await SocketClient.it.send(CmdCode.RedPacketInfo, { uniqueId, playerId });
    if (info) this.keep(info);
    this.sendNotification(CmdCode.RedPacketInfo);
  }

  private keep(info: CmdRedPacketInfo) {
    const index = this._redpacketReceivedArr.findIndex((known) => idOf(known) === idOf(info));
    if (index < 0) this._redpacketReceivedArr.push(info);
    else this._redpacketReceivedArr[index] = info;
  }

  /** Gives out one of the player's red packets. */
  async sendRedPacketSend(uniqueId: number) {
    await SocketClient.it.send(CmdCode.RedPacketSend, { uniqueId });
    this._redpacketSendArr = this._redpacketSendArr.filter((packet) => packet.uniqueId !== uniqueId);
    this.redpacketRecordNew = true;
    this.sendNotification(CmdCode.RedPacketSend);
  }

  async sendRedPacketList() {
    this.takeList(await SocketClient.it.send(CmdCode.RedPacketList));
  }

  private takeList({ info }: CmdRedPacketListRspMsg) {
    this._redpacketReceivedArr = info;
    for (const packet of info) this.tellOfEnd(packet);
    this.sendNotification(CmdCode.RedPacketList);
  }

  async sendRedPacketPersonalList() {
    const { info } = await SocketClient.it.send(CmdCode.RedPacketPersonalList, {}, true);
    this._redpacketSendArr = info;
    this.sendNotification(CmdCode.RedPacketPersonalList);
  }

  async sendRedPacketTakeReward(uniqueId: number, playerId: number) {
    const reply = await SocketClient.it.send(CmdCode.RedPacketTakeReward, { uniqueId, playerId });
    this._canReceivedRedPacket = reply.canReceivedRedPacket;
    const packet = this.findRedpacketReceived(uniqueId);
    if (packet) packet.takeInfo = reply.takeInfo;
    this.sendNotification(CmdCode.RedPacketTakeReward, packet);
  }

  // ---- pushes

  private onSent({ info }: CmdRedPacketSendBC) {
    if (!info) return;
    this.keep(info);
    this.tellOfEnd(info);
    this.sendNotification(CmdCode.RedPacketSendBc, info);
  }

  private onNew({ baseInfo }: CmdRedPacketNewBC) {
    this._redpacketSendArr.push(...baseInfo);
    this.sendNotification(CmdCode.RedPacketNewBc, baseInfo);
  }

  /** Sends an event as soon as the red packet has expired. At `expireTime` itself, players can still take a share. */
  private tellOfEnd({ expireTime }: CmdRedPacketInfo) {
    ExpireTimerProxy.re.add(expireTime * SECOND + 1, { name: CmdCode.RedPacketList });
  }

  // ---- known red packets and their states

  get canReceivedRedPacket() {
    return this._canReceivedRedPacket;
  }

  getRedpacketReceivedArr() {
    return this._redpacketReceivedArr;
  }

  getRedpacketSendArr() {
    return this._redpacketSendArr;
  }

  findRedpacketReceived(uniqueId: number) {
    return this._redpacketReceivedArr.find((packet) => idOf(packet) === uniqueId) ?? null;
  }

  /** Returns the red packets that the player has given out. */
  getRedpacketRecords() {
    return this._redpacketReceivedArr.filter(({ playerInfo }) => playerInfo?.playerId === GlobalData.player.playerId);
  }

  isAlrReceived(uniqueId: number) {
    const packet = this.findRedpacketReceived(uniqueId);
    return !!packet && hasTaken(packet);
  }

  isCanReceivedRedpacket() {
    return this._canReceivedRedPacket < dailyShares();
  }

  /** Returns how many more shares of red packets the player can take at the moment. */
  getMinCount() {
    const open = this._redpacketReceivedArr.filter((packet) => this.stateOf(packet) === PacketState.Open).length;
    return Math.max(0, Math.min(dailyShares() - this._canReceivedRedPacket, open));
  }

  stateOf(packet: CmdRedPacketInfo): PacketState {
    if (isFull(packet)) return PacketState.Empty;
    if (packet.expireTime * SECOND < TimerUtils.serverTime) return PacketState.Over;
    return hasTaken(packet) ? PacketState.Taken : PacketState.Open;
  }

  /** Sorts red packets by their state, and equal ones by the time when they expire, the latest first. */
  sorted(packets: readonly CmdRedPacketInfo[]) {
    return [...packets].sort((a, b) => this.stateOf(a) - this.stateOf(b) || b.expireTime - a.expireTime);
  }
}

const idOf = ({ baseInfo }: CmdRedPacketInfo) => baseInfo?.uniqueId ?? 0;
/** Returns how many shares of red packets a player can take each day. */
export const dailyShares = () => GameUtil.getConstantRefNumber('redPacketDailyCount') || 0;

export const rowOf = ({ baseInfo }: CmdRedPacketInfo) => RedpacketMgr.it.getRedPacketRefById(baseInfo?.refId ?? 0);
export const isFull = (packet: CmdRedPacketInfo) => packet.takeInfo.length >= (rowOf(packet)?.count ?? 0);
export const hasTaken = ({ takeInfo }: CmdRedPacketInfo) =>
  takeInfo.some(({ playerInfo }) => playerInfo?.playerId === GlobalData.player.playerId);
/** Returns everybody who has taken a share, the largest share first. */
export const byLuck = ({ takeInfo }: CmdRedPacketInfo) => [...takeInfo].sort((a, b) => b.rewardCount - a.rewardCount);

/** State and requests of the session on the game server: login, registration, heartbeats, and reconnecting. */
import { Second } from '../core/defs/Constants';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { Lang } from '../core/text/Lang';
import { CommonUtils } from '../core/util/CommonUtils';
import { timer } from '../engine';
import { BaseProxy } from '../framework/BaseProxy';
import { EventCenter } from '../framework/EventCenter';
import { registered } from '../framework/registered';
import { TimerManager } from '../framework/TimerManager';
import { GlobalData } from '../model/player/GlobalData';
import { PlayerData } from '../model/player/PlayerData';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { LogEvent } from '../runtime/log/LogEvent';
import { CmdCode } from '../runtime/net/CmdCode';
import { ENetStatus } from '../runtime/net/ENetStatus';
import type { CommandTypes } from '../runtime/net/protocol/protocol';
import { type GameLogin, SocketClient } from '../runtime/net/SocketClient';
import { ABTestMgr } from './ABTestMgr';
import { AccountManager } from './account/AccountManager';
import { ServersVO } from './account/ServersVO';

type Welcome = CommandTypes[typeof CmdCode.PlayerLogin | typeof CmdCode.PlayerReg]['rsp'];

const HEART_BEAT = 30 * Second;
const NOT_KICKED = -1;
const LOGGED_IN = 1;
const REGISTERED = 2;

export class LoginGameProxy extends BaseProxy implements GameLogin {
  static override readonly NAME = 'LoginGameProxy';

  static get re() {
    return registered(this);
  }

  private _sessionId: string | null = null;
  /** Why the server has logged the player out: 0 for a login elsewhere, 1 for a lost connection, 2 for a ban. */
  beKickedType = NOT_KICKED;

  get sessionId() {
    return this._sessionId;
  }

  clearSessionId() {
    this._sessionId = null;
  }

  get beKickedDesc(): string | undefined {
    return Lang.BeKickedDesc[this.beKickedType];
  }

  override onRegister() {
    // Synchronises the clock with the server at each full hour, because many features update their data then.
    SocketClient.it.on(CmdCode.HourRefreshBc, this, this.syncTime);
  }

  override clear() {
    this.clearSessionId();
    this.beKickedType = NOT_KICKED;
    this.stopSyncServerTime();
  }

  // ---- login and registration

  /**
   * Logs the account in. If the account has no character on this server yet, `LoginView` creates one with
   * `sendPlayerReg`.
   */
  async sendPlayerLogin(): Promise<true> {
    const clientVO = AccountManager.getCmdClientVO();
    LogEvent.loginServerStart();
    const welcome = await SocketClient.it.send(CmdCode.PlayerLogin, { clientVO });
    const isKnown = this.takeWelcome(welcome);
    GlobalData.isNew = !isKnown;
    if (isKnown) this.enter(LOGGED_IN);
    void ABTestMgr.ins().userGroup();
    this.sendNotification(CmdCode.PlayerLogin);
    return true;
  }

  /**
   * Creates the player's character on this server. `shareInfo` is JSON about the player who sent an invitation, or
   * empty.
   */
  async sendPlayerReg(gender: number, shareInfo: string): Promise<true> {
    const clientVO = AccountManager.getCmdClientVO();
    const welcome = await SocketClient.it.send(CmdCode.PlayerReg, { clientVO, gender, shareInfo });
    this.takeWelcome(welcome);
    GlobalData.isNew = false;
    void ABTestMgr.ins().userGroup();
    this.sendNotification(CmdCode.PlayerReg);
    AccountManager.ins().enterGameEvent(true);
    this.enter(REGISTERED);
    return true;
  }

  /** Starts the session. Returns false if the account has no character on this server yet. */
  private takeWelcome({ sessionId, serverTime, player }: Welcome): boolean {
    this._sessionId = sessionId;
    TimerManager.instance.syncTime(serverTime);
    if (player) GlobalData.player = new PlayerData(player);
    return !!player;
  }

  private enter(kind: typeof LOGGED_IN | typeof REGISTERED) {
    Global.isLogin = true;
    UserLocalStore.addLoginServerIdList(AccountManager.ins().getLoginServer()?.id ?? 0);
    EventCenter.event(NotifyName.LOAD_OPENING_RES);
    CommonUtils.updateUserInfo();
    LogEvent.loginServerCompleted(kind);
    this.startSyncServerTime();
  }

  // ---- connecting and reconnecting

  /** Connects to the chosen game server. */
  async connectSocket() {
    const server = ServersVO.curServer;
    if (server) await SocketClient.it.connect(server.address, server.port);
  }

  sendPlayerReconnect(severIndex: number) {
    const clientVO = AccountManager.getCmdClientVO();
    const playerId = GlobalData.player?.playerId ?? 0;
    return SocketClient.it.send(CmdCode.PlayerReconnect, {
      severIndex,
      playerId,
      sessionId: this.sessionId ?? '',
      clientVO,
    });
  }

  // ---- heartbeats that synchronise the clock

  startSyncServerTime() {
    this.stopSyncServerTime();
    timer.loop(HEART_BEAT, this, this.sendHeartBeat);
  }

  stopSyncServerTime() {
    timer.clear(this, this.sendHeartBeat);
  }

  async sendHeartBeat() {
    const { it: client } = SocketClient;
    if (client.netStatus === ENetStatus.Idle) return this.stopSyncServerTime();
    if (client.netStatus !== ENetStatus.Connected) return;
    // The server answers each heartbeat, so the connection is dead if nothing at all has arrived since the last one.
    if (!client.hasHeard) return client.renew();
    client.hasHeard = false;
    await this.syncTime();
  }

  private async syncTime() {
    // Sent without the loading mask, because the mask would block the player's taps each time.
    const reply = await SocketClient.it.send(CmdCode.HeartBeat, null, true).catch(() => null);
    if (reply) TimerManager.instance.syncTime(reply.systemStamp);
  }
}

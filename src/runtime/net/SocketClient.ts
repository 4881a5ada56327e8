/**
 * The one connection to the game server: requests and their replies, pushes, and a login that outlives a dropped line.
 *
 * The road of a dropped line, with what was missed and what is still unanswered:
 * 1. `onClose`, or `renew` after a heartbeat without an answer: from now on requests wait in `_reqDict`.
 * 2. `reconnect`: a new try every 3 s, up to 20. From the second on, `SocketReconnectDialog` keeps the player company.
 * 3. `onOpen`, `onReconnectSuccess`: `PlayerReconnect` tells the session and the last server index seen.
 * 4. `reissueMessages`: its reply holds all that the server sent meanwhile, which is handled before anything newer.
 * 5. `writeAgain`: what is still unanswered goes out once more, the same bytes; the server knows it by its client index.
 *
 * A player who was thrown out, or whose session has ended, comes to `onReconnectFail` instead, and back to the login.
 */
import { SOCKET_RECONNECT_DURATION, SOCKET_RECONNECT_INTERVAL } from '../../core/defs/Constants';
import { Global } from '../../core/defs/Global';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventDispatcher, timer } from '../../engine';
import { Socket } from '../../engine/Socket';
import { AppFacade } from '../../framework/AppFacade';
import type { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import { ObjPool } from '../../framework/ObjPool';
import { single } from '../../framework/single';
import { toJson } from '../../framework/toJson';
import { NetLog } from '../log/loggers';
import { CmdCode } from './CmdCode';
import { ENetStatus } from './ENetStatus';
import { Inbox } from './Inbox';
import { NetRequestRecord } from './NetRequestRecord';
import { netContext } from './netContext';
import type { ClientCmdData, CommandTypes, Init, PushTypes, ServerCmdData } from './protocol/protocol';

/** What the login's proxy does for the connection. */
export interface GameLogin {
  /** Given by the server at login; null without one. */
  readonly sessionId: string | null;
  /** Why the server threw the player out, empty as long as it hasn't. */
  readonly beKickedDesc?: string | null;
  connectSocket(): unknown;
  sendPlayerReconnect(serverIndex: number): Promise<{ result: boolean; messages: Uint8Array[] }>;
  clearSessionId(): void;
}

/** Those who hear of a request may still put the player's click into it. */
export type RequestEnvelope = Init<ClientCmdData>;

type Received = Record<string, unknown> & { operationId?: string };

const MAX_ATTEMPTS = SOCKET_RECONNECT_DURATION / SOCKET_RECONNECT_INTERVAL;
const NO_CONNECTION = -1;
const BANNED = 154;
/** These prove who the player is, so only their codes are logged. */
const SECRET: readonly string[] = [CmdCode.PlayerReg, CmdCode.PlayerLogin, CmdCode.PlayerReconnect];

const errorText = new TextDecoder();

export class SocketClient extends EventDispatcher {
  static get it() {
    return single(this);
  }

  private readonly inbox = new Inbox();
  private readonly _socket = new Socket({
    onOpen: () => this.inbox.add(() => this.onOpen()),
    onMessage: (frame) => this.inbox.add(() => this.onMessage(frame)),
    onError: (error) => this.inbox.add(() => this.onError(error)),
    onClose: () => this.inbox.add(() => this.onClose()),
  });
  private _netStatus = ENetStatus.Idle;
  private _clientIndex = 0;
  private _serverIndex = 0;
  private _reconnectCount = 0;
  private readonly _reqDict = new Dictionary<NetRequestRecord>();
  private _resolveFn: (() => void) | null = null;
  private _rejectFn: ((reason: unknown) => void) | null = null;
  private address = '';
  /** How long the first attempt to connect again may take. */
  private readonly _fairTime = 30_000;

  get netStatus() {
    return this._netStatus;
  }

  /** Some request has no answer yet, or something that arrived isn't read. */
  get isWaiting() {
    return this._reqDict.count > 0 || !this.inbox.isEmpty;
  }

  private get login() {
    return AppFacade.it.retrieveProxy<BaseProxy & GameLogin>('LoginGameProxy');
  }

  // ---- what features use

  /** Hears every push of a command, alone or appended to a reply. */
  override on<C extends keyof PushTypes>(cmdCode: C, caller: unknown, handler: (push: PushTypes[C]) => unknown): this {
    return super.on(cmdCode, caller, handler);
  }

  /** Asks the server; rejected with its error code, or with -1 without a connection. */
  send<C extends keyof CommandTypes>(
    cmdCode: C,
    message?: CommandTypes[C]['req'] | null,
    hideLoading = false,
  ): Promise<CommandTypes[C]['rsp']> {
    if (this._netStatus === ENetStatus.Idle) return Promise.reject(NO_CONNECTION);
    return new Promise((resolve, reject) => {
      const clientIndex = ++this._clientIndex;
      const req: RequestEnvelope = { messageId: Number(cmdCode), clientIndex, clientTime: BigInt(Date.now()) };
      AppFacade.it.sendNotification(MGNotifyName.SEND_BE_NET_ADD_CMD, { req, cmdCode });
      if (message) req.data = netContext.wire.encodeRequest(cmdCode, message);

      const record = ObjPool.it.getObj(NetRequestRecord);
      record.cmdCode = cmdCode;
      record.data = netContext.wire.encodeClientData(req);
      record.resolve = resolve;
      record.reject = reject;
      const isConnected = this._netStatus === ENetStatus.Connected;
      record.hideLoading = hideLoading || !isConnected || !netContext.isAwaited();
      this._reqDict.set(clientIndex, record);

      if (!record.hideLoading) netContext.mask.showLoading(true);
      if (!isConnected && cmdCode !== CmdCode.PlayerReconnect) return;
      logMessage('Socket发送请求: ', cmdCode, message);
      this._socket.send(record.data);
    });
  }

  /** Resolves when the connection is up; rejected with an error that tells the address tried. */
  connect(hostName: string, port: number | string): Promise<void> {
    this.inbox.clear();
    if (this._netStatus === ENetStatus.Connected) this.forgetRequests();
    return new Promise((resolve, reject) => {
      this._resolveFn = resolve;
      this._rejectFn = reject;
      this.address = `${scheme()}://${hostName}:${port}/server`;
      // From the attempt on: a hidden page gets no frames, and makes it only when the player looks again.
      if (this._reconnectCount === 1) timer.once(this._fairTime, this, this.onReconnectFail);
      NetLog.debug(`Socket开始连接: ${this.address}`);
      this._socket.connect(this.address);
    });
  }

  /** Takes up a line again that is dead although nobody says so. */
  renew() {
    this._socket.drop();
    this.onClose();
  }

  /** Ends the connection and the login with it; requests that wait are dropped unanswered. */
  disconnect() {
    this._reconnectCount = 0;
    this.inbox.clear();
    this._socket.drop();
    this.forgetRequests();
    const { login } = this;
    login?.clearSessionId();
    if (login) timer.clear(login, login.connectSocket);
    timer.clear(this, this.onReconnectFail);
  }

  /** Reports the requests that still wait for an answer. */
  unResponseReq() {
    if (!this._reqDict.count) return;
    const codes = this._reqDict.values().join(' ');
    const report = `还有 ${this._reqDict.count} 个请求未收到服务端的响应：${codes}`;
    NetLog.error(report);
    EventCenter.ED.event('logException', report);
  }

  // ---- what arrives

  /** Handles one frame; true when a promise was settled. */
  private onMessage(frame: unknown): boolean {
    const envelope = readEnvelope(frame);
    if (!envelope) return false;
    const { serverIndex, clientIndex } = envelope;
    if (serverIndex) this._serverIndex = serverIndex;
    const record = clientIndex ? this._reqDict.get(clientIndex) : null;
    if (envelope.result) this.dealSuccessMsg(envelope, record);
    else this.dealErrorMsg(envelope, record);
    if (!record) return false;
    if (!record.hideLoading) netContext.mask.showLoading(false);
    // A handler may have ended the connection, and all that waited with it.
    this.forget(clientIndex, record);
    return true;
  }

  private dealSuccessMsg(envelope: ServerCmdData, record: NetRequestRecord | null) {
    const { clientIndex, operationId } = envelope;
    const { wire } = netContext;
    const cmdCode = String(envelope.messageId);
    try {
      const body = wire.bodyOf(envelope);
      const message = read(clientIndex ? wire.decodeReply : wire.decodePush, cmdCode, body, operationId);
      logMessage('Socket收到消息: ', cmdCode, message);
      if (!clientIndex) this.event(cmdCode, message);
      record?.resolve?.(message);
    } catch (error) {
      NetLog.error(`Socket收到未知数据: ${cmdCode}`, error);
      record?.reject?.(error);
    }
    if (envelope.appendData) this.dealAppendMsg(envelope);
    AppFacade.it.sendNotification(MGNotifyName.SEND_BE_NET_REMOVE_CMD, { messageId: cmdCode });
  }

  private dealAppendMsg({ appendData, operationId }: ServerCmdData) {
    for (const { id, data } of appendData?.appendItem ?? []) {
      const cmdCode = String(id);
      try {
        const message = read(netContext.wire.decodePush, cmdCode, data, operationId);
        logMessage('Socket收到附加消息: ', cmdCode, message);
        this.event(cmdCode, message);
      } catch (error) {
        NetLog.error(`Socket收到未知数据: ${cmdCode}`, error);
      }
    }
  }

  private dealErrorMsg({ messageId, errorCode, data }: ServerCmdData, record: NetRequestRecord | null) {
    NetLog.error(`Socket收到错误消息: ${messageId} ErrorCode: ${errorCode}`);
    const text = errorText.decode(data);
    AppFacade.it.sendNotification(MGNotifyName.NetError, errorCode, text);
    if (String(messageId) === CmdCode.PlayerKick && errorCode === BANNED) {
      EventCenter.eventAll(NotifyName.FENG_HAO, errorCode, text);
    }
    record?.reject?.(errorCode);
  }

  // ---- the connection

  private onOpen() {
    NetLog.debug('Socket连接成功');
    if (this._netStatus === ENetStatus.Reconnecting) {
      netContext.mask.clearLoading();
      timer.clear(this, this.onReconnectFail);
      this.onReconnectSuccess();
      return;
    }
    this.goOn();
    this._resolveFn?.();
    this._resolveFn = this._rejectFn = null;
  }

  /** The line can be used. Only now the attempts are over: some servers let a client in and close at once. */
  private goOn() {
    this._reconnectCount = 0;
    this._netStatus = ENetStatus.Connected;
  }

  private onError(error: unknown) {
    NetLog.debug(`Socket连接失败: ${this._netStatus}`);
    if (this._netStatus === ENetStatus.Idle) this.refuse(error);
    if (!host.isNative || !this._reconnectCount) return;
    // The native shell doesn't always tell that a failed connection closed; where it does, that is no second failure.
    this._socket.drop();
    this.reconnect();
  }

  private refuse(error?: unknown) {
    this._rejectFn?.(Object.assign(new Error(`no connection to ${this.address}`), { address: this.address, error }));
    this._resolveFn = this._rejectFn = null;
  }

  private onClose() {
    NetLog.debug(`Socket关闭: ${this._netStatus}`);
    // One that closes before it was open has failed, whether or not it said so.
    if (this._netStatus === ENetStatus.Idle) return this.refuse();
    this._netStatus = ENetStatus.Idle;
    this.reconnect();
  }

  private reconnect() {
    const { login } = this;
    this._reconnectCount++;
    const isOver = this._reconnectCount > MAX_ATTEMPTS || !login || login.sessionId === null;
    if (isOver || login.beKickedDesc) return this.onReconnectFail();

    this._netStatus = ENetStatus.Reconnecting;
    NetLog.debug(`Socket尝试重连: ${this._reconnectCount}`);
    timer.once(SOCKET_RECONNECT_INTERVAL, login, login.connectSocket);
    if (this._reconnectCount === 1) {
      netContext.mask.showLoading(true);
      return;
    }
    netContext.mask.clearLoading();
    timer.clear(this, this.onReconnectFail);
    EventCenter.eventAll(NotifyName.START_SOCKET_RECONNECT);
  }

  /** The line is back: the login goes on where it was. */
  private async onReconnectSuccess() {
    const { login } = this;
    if (!login || login.sessionId === null) return this.onReconnectFail();
    if (login.sessionId === '') {
      this.rejectRequests();
      this.goOn();
      EventCenter.eventAll(NotifyName.SOCKET_RECONNECT_SUC);
      return;
    }
    netContext.mask.showLoading(true);
    timer.once(this._fairTime, this, this.onReconnectFail);
    try {
      const { result, messages } = await login.sendPlayerReconnect(this._serverIndex);
      timer.clear(this, this.onReconnectFail);
      netContext.mask.showLoading(false);
      if (result) return this.reissueMessages(messages);
    } catch (error) {
      NetLog.error('Socket连接失败: ', error);
    }
    this.onReconnectFail();
  }

  /** Catches up with what the server sent meanwhile, then asks again for what is still unanswered. */
  private reissueMessages(messages: readonly Uint8Array[]) {
    // What is sent from here on goes out at once, and must not go out twice.
    const lastHeld = this._clientIndex;
    this.goOn();
    EventCenter.eventAll(NotifyName.SOCKET_RECONNECT_SUC);
    NetLog.debug(`Socket处理断线期间广播数据: ${messages.length}`);
    const missed = messages.map((frame) => () => this.onMessage(frame));
    this.inbox.addFirst([...missed, () => this.writeAgain(lastHeld)]);
  }

  private writeAgain(lastHeld: number) {
    this._reqDict.each((record, key) => {
      const clientIndex = Number(key);
      if (clientIndex > lastHeld) return;
      if (record.cmdCode === CmdCode.PlayerReconnect) return this.forget(clientIndex, record);
      NetLog.debug(`Socket发送断线期间请求: ${record.cmdCode}`);
      if (record.data) this._socket.send(record.data);
    });
  }

  private onReconnectFail() {
    EventCenter.eventAll(NotifyName.SOCKET_RECONNECT_FAIL);
    Global.OPEN_FLAG = 4;
    this.disconnect();
  }

  // ---- the requests that wait

  private forget(clientIndex: number, record: NetRequestRecord) {
    if (this._reqDict.remove(clientIndex)) record.recycleSelf();
  }

  /** Without a usable connection nothing waits any more, and no mask stands for it. */
  private forgetRequests() {
    this._netStatus = ENetStatus.Idle;
    const records = this._reqDict.values();
    this._reqDict.clear();
    for (const record of records) record.recycleSelf();
    netContext.mask.clearLoading();
  }

  /** A new login knows nothing of them, and asking again might buy a thing twice. */
  private rejectRequests() {
    this._reqDict.each((record, key) => {
      record.reject?.(NO_CONNECTION);
      this.forget(Number(key), record);
    });
  }
}

function scheme() {
  if (host.isMiniGame) return Global.WxWsProtocol;
  return globalThis.location?.protocol === 'http:' ? 'ws' : 'wss';
}

function readEnvelope(frame: unknown): ServerCmdData | null {
  if (!(frame instanceof Uint8Array)) {
    NetLog.error('Socket收到未知数据: ', frame);
    return null;
  }
  try {
    return netContext.wire.decodeServerData(frame);
  } catch (error) {
    NetLog.error('Socket收到未知数据: ', error);
    return null;
  }
}

function read(
  decode: (code: any, body: Uint8Array) => unknown,
  cmdCode: string,
  body: Uint8Array,
  operationId: string,
) {
  const message = decode(cmdCode, body) as Received;
  if (operationId) message.operationId = operationId;
  return message;
}

function logMessage(text: string, cmdCode: string, message: unknown) {
  if (NetLog.getLevel() > NetLog.levels.DEBUG) return;
  if (!message || SECRET.includes(cmdCode)) NetLog.log(text + cmdCode);
  else NetLog.log(text + cmdCode, host.isNative ? toJson(message) : message);
}

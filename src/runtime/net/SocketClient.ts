/**
 * Connection to the game server. Sends requests, delivers replies and pushes, and reconnects if the connection is lost.
 *
 * Steps after a lost connection:
 * 1. `onClose` is called by the socket, or by `renew` if the server no longer answers.
 * 2. `reconnect` tries again every few seconds. New requests wait in `_reqDict`.
 * 3. `onReconnectSuccess` sends `PlayerReconnect` with the session ID and the index of the last received message.
 * 4. `reissueMessages` handles the missed messages, which are in the reply, before any newer message.
 * 5. `writeAgain` sends all unanswered requests again. The server knows by their index which of them it has handled.
 *
 * If the session has ended or reconnecting fails, `onReconnectFail` logs the player out.
 *
 * If the server answers heartbeats but not a certain request, a new connection wouldn't help: the server ignores a
 * request that it has already received. So `checkWaiting` first lets the player go on, and later rejects the request.
 */
import { SOCKET_RECONNECT_DURATION, SOCKET_RECONNECT_INTERVAL } from '../../core/defs/Constants';
import { Global } from '../../core/defs/Global';
import { MGNotifyName } from '../../core/defs/MGNotifyName';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { EventDispatcher, followTap, timer } from '../../engine';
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

/** Part of the login that the connection needs. `LoginGameProxy` implements it. */
export interface GameLogin {
  /** ID that the server has given to the session. Null if the player isn't logged in. */
  readonly sessionId: string | null;
  /** Reason why the server has logged the player out. Empty if it hasn't. */
  readonly beKickedDesc?: string | null;
  connectSocket(): unknown;
  sendPlayerReconnect(serverIndex: number): Promise<{ result: boolean; messages: Uint8Array[] }>;
  clearSessionId(): void;
}

/** Envelope of a request. Before it is sent, the analytics code adds the tap that has caused the request. */
export type RequestEnvelope = Init<ClientCmdData>;

type Received = Record<string, unknown> & { operationId?: string };

const MAX_ATTEMPTS = SOCKET_RECONNECT_DURATION / SOCKET_RECONNECT_INTERVAL;
/** Error code of requests that fail because there is no connection. */
const NO_CONNECTION = -1;
/** Error code of requests that fail because the server doesn't answer them. */
export const NO_REPLY = -2;
/** Milliseconds between two checks for requests that have waited too long. */
const CHECK_INTERVAL = 5000;
/** Number of checks after which a request no longer blocks the player's taps. */
const BLOCKING_CHECKS = 6;
/**
 * Number of checks after which a request fails. Before that, missing heartbeats show whether the connection is dead. In
 * this case, the request is sent again on a new connection.
 */
const MOST_CHECKS = 15;
/** Error code of a ban. */
const BANNED = 154;
/** Commands whose messages contain login data. Only their codes are logged. */
const SECRET: readonly string[] = [CmdCode.PlayerReg, CmdCode.PlayerLogin, CmdCode.PlayerReconnect];

const errorText = new TextDecoder();

export class SocketClient extends EventDispatcher {
  static get it() {
    return single(this);
  }

  private readonly inbox = new Inbox();
  private readonly _socket = new Socket({
    onOpen: () => {
      this.hasHeard = true;
      this.inbox.add(() => this.onOpen());
    },
    onMessage: (frame) => {
      this.hasHeard = true;
      this.inbox.add(() => this.onMessage(frame));
    },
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
  /** True while `quietly` sends requests. */
  private isQuiet = false;
  /** True if the server has sent anything since the last heartbeat. `LoginGameProxy` resets it with each heartbeat. */
  hasHeard = false;
  /**
   * Milliseconds that the first attempt to reconnect may take. If the server's reply to `PlayerReconnect` takes longer,
   * a dialog opens and the client waits on.
   */
  private readonly _fairTime = 30_000;

  get netStatus() {
    return this._netStatus;
  }

  /** True if a request has no reply yet, or if a received message hasn't been handled yet. */
  get isWaiting() {
    return this._reqDict.count > 0 || !this.inbox.isEmpty;
  }

  private get login() {
    return AppFacade.it.retrieveProxy<BaseProxy & GameLogin>('LoginGameProxy');
  }

  // ---- pushes, requests, connecting and disconnecting

  /**
   * Calls the handler whenever the server sends this command without a request, even if it is attached to another
   * message.
   */
  override on<C extends keyof PushTypes>(cmdCode: C, caller: unknown, handler: (push: PushTypes[C]) => unknown): this {
    return super.on(cmdCode, caller, handler);
  }

  /**
   * Sends a request. Rejects with the code of the error reply, with -1 if there is no connection, or with -2 if the
   * server hasn't answered for more than a minute.
   */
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
      record.isAwaited = netContext.isAwaited();
      record.hideLoading = hideLoading || !isConnected || !record.isAwaited;
      record.isQuiet = this.isQuiet;
      this._reqDict.set(clientIndex, record);

      if (!record.hideLoading) netContext.mask.showLoading(true);
      if (!isConnected && cmdCode !== CmdCode.PlayerReconnect) return;
      logMessage('Socket发送请求: ', cmdCode, message);
      this._socket.send(record.data);
    });
  }

  /**
   * Runs a function that sends requests. If the server refuses them, the player sees no error message. Only applies to
   * requests that the function sends at once, not after an `await`.
   */
  quietly<T>(run: () => T): T {
    this.isQuiet = true;
    try {
      return run();
    } finally {
      this.isQuiet = false;
    }
  }

  /** Resolves when the connection is open. Rejects with an error that contains the address. */
  connect(hostName: string, port: number | string): Promise<void> {
    this.inbox.clear();
    if (this._netStatus === ENetStatus.Connected) this.forgetRequests();
    return new Promise((resolve, reject) => {
      this._resolveFn = resolve;
      this._rejectFn = reject;
      this.address = `${scheme()}://${hostName}:${port}/server`;
      // While the web page is hidden, the client doesn't call `connect`. So the time limit for reconnecting starts
      // here: it would run out too early if it started in `reconnect`.
      if (this._reconnectCount === 1) timer.once(this._fairTime, this, this.onReconnectFail);
      NetLog.debug(`Socket开始连接: ${this.address}`);
      this._socket.connect(this.address);
    });
  }

  /** Closes the connection and reconnects. Called when the server no longer answers on an open connection. */
  renew() {
    this._socket.drop();
    this.onClose();
  }

  /** Closes the connection and ends the session. Waiting requests are dropped, and their promises never settle. */
  disconnect() {
    this._reconnectCount = 0;
    this.inbox.clear();
    this._socket.drop();
    this.forgetRequests();
    const { login } = this;
    login?.clearSessionId();
    if (login) timer.clear(login, login.connectSocket);
    timer.clear(this, this.showReconnecting);
    timer.clear(this, this.onReconnectFail);
    timer.clear(this, this.checkWaiting);
  }

  /** Logs the requests that have no reply yet. */
  unResponseReq() {
    if (!this._reqDict.count) return;
    const codes = this._reqDict.values().join(' ');
    const report = `还有 ${this._reqDict.count} 个请求未收到服务端的响应：${codes}`;
    NetLog.error(report);
    EventCenter.ED.event('logException', report);
  }

  // ---- received messages

  /** Handles one message. Returns true if it was the reply to a request. */
  private onMessage(frame: unknown): boolean {
    const envelope = readEnvelope(frame);
    if (!envelope) return false;
    const { serverIndex, clientIndex } = envelope;
    if (serverIndex) this._serverIndex = serverIndex;
    const record = clientIndex ? this._reqDict.get(clientIndex) : null;
    followTap(false);
    if (envelope.result) this.dealSuccessMsg(envelope, record);
    else this.dealErrorMsg(envelope, record);
    if (!record) return false;
    // The code that awaits the reply runs after this method.
    followTap(record.isAwaited);
    // Has no effect if a handler has closed the connection, because closing it drops all requests.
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
    if (!record?.isQuiet) AppFacade.it.sendNotification(MGNotifyName.NetError, errorCode, text);
    if (String(messageId) === CmdCode.PlayerKick && errorCode === BANNED) {
      EventCenter.eventAll(NotifyName.FENG_HAO, errorCode, text);
    }
    record?.reject?.(errorCode);
  }

  // ---- opening, losing and restoring the connection

  private onOpen() {
    NetLog.debug('Socket连接成功');
    if (this._netStatus === ENetStatus.Reconnecting) {
      this.freeTaps();
      timer.clear(this, this.onReconnectFail);
      this.onReconnectSuccess();
      return;
    }
    this.goOn();
    this._resolveFn?.();
    this._resolveFn = this._rejectFn = null;
  }

  /**
   * Marks the connection as usable, and resets the number of attempts.
   * When a session is resumed, this is called only after the server has replied, because some servers accept a
   * connection and close it at once.
   */
  private goOn() {
    this._reconnectCount = 0;
    this._netStatus = ENetStatus.Connected;
    timer.loop(CHECK_INTERVAL, this, this.checkWaiting);
  }

  private onError(error: unknown) {
    NetLog.debug(`Socket连接失败: ${this._netStatus}`);
    if (this._netStatus === ENetStatus.Idle) this.refuse(error);
    if (!host.isNative || !this._reconnectCount) return;
    // After an error, the native shell sometimes calls `onClose`, too. `drop` prevents this call, because it would
    // count as a second failure.
    this._socket.drop();
    this.reconnect();
  }

  private refuse(error?: unknown) {
    this._rejectFn?.(Object.assign(new Error(`no connection to ${this.address}`), { address: this.address, error }));
    this._resolveFn = this._rejectFn = null;
  }

  private onClose() {
    NetLog.debug(`Socket关闭: ${this._netStatus}`);
    // A connection that closes before it was open has failed, even if there was no error event.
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
    timer.clear(this, this.onReconnectFail);
    this.showReconnecting();
  }

  /** Replaces the loading mask by a dialog, in which the player can return to the login. */
  private showReconnecting() {
    timer.clear(this, this.showReconnecting);
    this.freeTaps();
    EventCenter.eventAll(NotifyName.START_SOCKET_RECONNECT);
  }

  /** Resumes the session when the client has connected again. */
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
    timer.once(this._fairTime, this, this.showReconnecting);
    timer.once(MOST_CHECKS * CHECK_INTERVAL, this, this.onReconnectFail);
    try {
      const { result, messages } = await login.sendPlayerReconnect(this._serverIndex);
      timer.clear(this, this.showReconnecting);
      timer.clear(this, this.onReconnectFail);
      netContext.mask.showLoading(false);
      if (result) return this.reissueMessages(messages);
    } catch (error) {
      NetLog.error('Socket连接失败: ', error);
    }
    this.onReconnectFail();
  }

  /** Handles the messages that the client has missed, and then sends all unanswered requests again. */
  private reissueMessages(messages: readonly Uint8Array[]) {
    // Index of the last request that waited for the connection. `writeAgain` must not repeat later requests, which are
    // sent at once.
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
      record.checks = 0;
      if (record.data) this._socket.send(record.data);
    });
  }

  private onReconnectFail() {
    EventCenter.eventAll(NotifyName.SOCKET_RECONNECT_FAIL);
    Global.OPEN_FLAG = 4;
    this.disconnect();
  }

  // ---- waiting requests

  /**
   * Counts how long each request has waited on this connection. Counts checks instead of milliseconds, because the page
   * may have been hidden. All replies then arrive when it becomes visible again, and no request may fail before that.
   */
  private checkWaiting() {
    if (this._netStatus !== ENetStatus.Connected) return;
    let isBlocked = false;
    this._reqDict.each((record, key) => {
      record.checks++;
      if (record.checks >= BLOCKING_CHECKS && this.unmask(record)) isBlocked = true;
      if (record.checks >= MOST_CHECKS) this.giveUp(Number(key), record);
    });
    if (isBlocked) AppFacade.it.sendNotification(MGNotifyName.NetError, NO_REPLY, Lang.p523);
  }

  private giveUp(clientIndex: number, record: NetRequestRecord) {
    NetLog.error(`Socket未收到响应: ${record.cmdCode}`);
    record.reject?.(NO_REPLY);
    this.forget(clientIndex, record);
  }

  /** Hides the loading mask if this request was showing it. Returns false if it wasn't. */
  private unmask(record: NetRequestRecord) {
    if (record.hideLoading) return false;
    record.hideLoading = true;
    netContext.mask.showLoading(false);
    return true;
  }

  /** Hides the loading mask. Requests that have no reply yet no longer block the player's taps. */
  freeTaps() {
    this._reqDict.each((record) => {
      record.hideLoading = true;
    });
    netContext.mask.clearLoading();
  }

  private forget(clientIndex: number, record: NetRequestRecord) {
    if (!this._reqDict.remove(clientIndex)) return;
    this.unmask(record);
    record.recycleSelf();
  }

  /** Drops all waiting requests and hides the loading mask. The promises of these requests never settle. */
  private forgetRequests() {
    this._netStatus = ENetStatus.Idle;
    const records = this._reqDict.values();
    this._reqDict.clear();
    for (const record of records) record.recycleSelf();
    netContext.mask.clearLoading();
  }

  /** Rejects all waiting requests. In a new session, sending them again could buy something twice. */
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

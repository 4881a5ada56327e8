/**
 * Loads and saves short texts that the server stores for the client. Also notifies all features when a new hour begins.
 */
import { readJson } from '../../core/util/readJson';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdGlobalAppendInfoRspMsg,
  CmdHourRefreshBC,
  CmdPlayerAppendInfoRspMsg,
  CmdPlayerAppendVO,
} from '../../gen/proto/player_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonName } from './CommonName';

declare global {
  interface NewsBodies {
    [CmdCode.HourRefreshBc]: number;
  }
}

type Texts = Dictionary<string>;

export class CommonProxy extends BaseProxy {
  static override readonly NAME = 'CommonProxy';

  static get re() {
    return registered(this);
  }

  /** Texts that the server stores only for this player, by key. */
  private readonly own: Texts = Dictionary.create();
  /**
   * Texts that all players share, such as the list of players who hide their VIP level. The server stores them by key.
   */
  private readonly shared: Texts = Dictionary.create();
  /** Latest request that hides or shows a VIP level. The next such request waits until it is finished. */
  private hiding: Promise<unknown> = Promise.resolve();

  override onRegister() {
    SocketClient.it.on(CmdCode.HourRefreshBc, this, this.onHour);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.PlayerAppendInfo, fn: (reply: CmdPlayerAppendInfoRspMsg) => this.onOwn(reply) },
      { cmdCode: CmdCode.GlobalAppendInfo, fn: (reply: CmdGlobalAppendInfoRspMsg) => keep(this.shared, reply.appends) },
    ];
  }

  override clear() {
    this.own.clear();
    this.shared.clear();
    this.hiding = Promise.resolve();
  }

  // ---- texts stored for this player

  getValue(key: string) {
    return this.own.get(key);
  }

  getJson<T = any>(key: string, fallback = null as T): T {
    return readJson(this.getValue(key), fallback);
  }

  async sendPlayerAppendInfoSave(key: string, value: string, hideLoading = false) {
    const reply = await SocketClient.it.send(CmdCode.PlayerAppendInfoSave, { append: { key, value } }, hideLoading);
    this.own.set(key, value);
    EventCenter.eventAll(CmdCode.PlayerAppendInfoSave, key);
    return reply;
  }

  // ---- things that happen once a day

  /**
   * Returns true if no time of today is stored under `key`, so that something can happen for the first time today.
   * Returns false if the stored text is empty.
   */
  getIsDayFirst(key: string) {
    const value = this.getValue(key);
    if (value === null) return true;
    return value !== '' && TimerUtils.zeroPoint(Number(value)) !== TimerUtils.getNowZeroPoint();
  }

  /** Stores the current time, unless a time of today is already stored. */
  dayFirstUpdate(key: string) {
    if (this.getIsDayFirst(key)) this.saveNow(key);
  }

  /** Returns true if the time stored under `key` is missing, empty or from an earlier day. */
  isSameDayFirst(key: string) {
    return !TimerUtils.isSameDay(Number(this.getValue(key)));
  }

  saveSameDayFirst(key: string) {
    if (this.isSameDayFirst(key)) this.saveNow(key);
  }

  /** Stores the current time. If the request fails, the old time stays, and the player sees the error. */
  private saveNow(key: string) {
    this.sendPlayerAppendInfoSave(key, String(TimerUtils.serverTime));
  }

  // ---- texts stored for all players

  getGlobalValue(key: string) {
    return this.shared.get(key);
  }

  async sendGlobalAppendInfoSave(key: string, value: string, hideLoading = false) {
    const reply = await SocketClient.it.send(CmdCode.GlobalAppendInfoSave, { append: { key, value } }, hideLoading);
    this.shared.set(key, value);
    EventCenter.eventAll(CmdCode.GlobalAppendInfoSave, key);
    return reply;
  }

  /** Returns true if a player hides their VIP level. */
  getVipCustomerHeadPlayerId(playerId: number) {
    return this.hidden().includes(playerId);
  }

  /** Hides a player's VIP level, or shows it again if it is hidden. */
  setVipCustomerHeadPlayerId(playerId: number) {
    const toggled = this.hiding.then(() => this.toggleHidden(playerId));
    this.hiding = toggled.catch(() => {});
    return toggled;
  }

  /**
   * Shows or hides a player's VIP level. First reloads the list of players who hide theirs, because others may have
   * changed it.
   */
  private async toggleHidden(playerId: number) {
    keep(this.shared, (await SocketClient.it.send(CmdCode.GlobalAppendInfo)).appends);
    const others = this.hidden().filter((id) => id !== playerId);
    const ids = this.getVipCustomerHeadPlayerId(playerId) ? others : [...others, playerId];
    return this.sendGlobalAppendInfoSave(CommonName.VipCustomerHead, JSON.stringify(ids));
  }

  /**
   * Returns the IDs of players who hide their VIP level. Any client can change the stored text, so it may be invalid.
   */
  private hidden(): number[] {
    const ids = readJson<unknown>(this.getGlobalValue(CommonName.VipCustomerHead), []);
    return Array.isArray(ids) ? ids : [];
  }

  // ---- messages from the server

  private onOwn({ appends }: CmdPlayerAppendInfoRspMsg) {
    keep(this.own, appends);
    EventCenter.eventAll(CmdCode.PlayerAppendInfo);
  }

  private onHour({ hour }: CmdHourRefreshBC) {
    EventCenter.eventAll(CmdCode.HourRefreshBc, hour);
  }
}

function keep(texts: Texts, entries: readonly CmdPlayerAppendVO[]) {
  for (const { key, value } of entries) texts.set(key, value);
}

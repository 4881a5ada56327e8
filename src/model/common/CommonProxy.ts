/** The small texts that the server keeps for the client, of this player and of all; also passes the server's hours on. */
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

  private readonly own: Texts = Dictionary.create();
  private readonly shared: Texts = Dictionary.create();
  /** The last change of the hidden badges: each waits for the one before. */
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

  // ---- this player's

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

  // ---- once a day, by the server's calendar

  /** Nothing was noted yet, or on another day. */
  getIsDayFirst(key: string) {
    const value = this.getValue(key);
    if (value === null) return true;
    return value !== '' && TimerUtils.zeroPoint(Number(value)) !== TimerUtils.getNowZeroPoint();
  }

  /** Notes that today's first time is over. */
  dayFirstUpdate(key: string) {
    if (this.getIsDayFirst(key)) this.saveNow(key);
  }

  isSameDayFirst(key: string) {
    return !TimerUtils.isSameDay(Number(this.getValue(key)));
  }

  saveSameDayFirst(key: string) {
    if (this.isSameDayFirst(key)) this.saveNow(key);
  }

  /** A refusal is shown to the player already; the mark stays unset and comes again. */
  private saveNow(key: string) {
    this.sendPlayerAppendInfoSave(key, String(TimerUtils.serverTime));
  }

  // ---- shared by all players of the server

  getGlobalValue(key: string) {
    return this.shared.get(key);
  }

  async sendGlobalAppendInfoSave(key: string, value: string, hideLoading = false) {
    const reply = await SocketClient.it.send(CmdCode.GlobalAppendInfoSave, { append: { key, value } }, hideLoading);
    this.shared.set(key, value);
    EventCenter.eventAll(CmdCode.GlobalAppendInfoSave, key);
    return reply;
  }

  /** Whether a player hides the VIP badge. */
  getVipCustomerHeadPlayerId(playerId: number) {
    return this.hidden().includes(playerId);
  }

  /** Hides a player's VIP badge, or shows it again. */
  setVipCustomerHeadPlayerId(playerId: number) {
    const toggled = this.hiding.then(() => this.toggleHidden(playerId));
    this.hiding = toggled.catch(() => {});
    return toggled;
  }

  /** The list is everybody's: read again first, or what others chose meanwhile would be lost. */
  private async toggleHidden(playerId: number) {
    keep(this.shared, (await SocketClient.it.send(CmdCode.GlobalAppendInfo)).appends);
    const others = this.hidden().filter((id) => id !== playerId);
    const ids = this.getVipCustomerHeadPlayerId(playerId) ? others : [...others, playerId];
    return this.sendGlobalAppendInfoSave(CommonName.VipCustomerHead, JSON.stringify(ids));
  }

  /** Anybody may have written them. */
  private hidden(): number[] {
    const ids = readJson<unknown>(this.getGlobalValue(CommonName.VipCustomerHead), []);
    return Array.isArray(ids) ? ids : [];
  }

  // ---- what the server sends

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

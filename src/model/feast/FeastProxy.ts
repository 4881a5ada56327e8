/** State and requests of the welcome feast (接风宴), for which guilds find ingredients and lay tables. */
import { Minute } from '../../core/defs/Constants';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { copyMessage } from '../../framework/copyMessage';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdBattleResult } from '../../gen/proto/battle_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdReceptionBoss,
  CmdReceptionBossInfoBC,
  CmdReceptionBossLog,
  CmdReceptionDonation,
  CmdReceptionFeastBC,
  CmdReceptionFeastRankRspMsg,
  CmdReceptionInfoRspMsg,
  CmdReceptionNegotiave,
  CmdReceptionRankInfo,
  CmdReceptionShopChargeBC,
} from '../../gen/proto/reception_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { FightProxy } from '../fight/FightProxy';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { forSale } from '../recharge/forSale';
import type { ReceptionBossRef } from './receptionTables';

declare global {
  interface NewsBodies {
    [CmdCode.ReceptionEventChoose]: ItemVO[];
    [CmdCode.ReceptionFeastDonate]: CmdReceptionDonation | undefined;
    [CmdCode.ReceptionFeastGuildPersonRank]: CmdReceptionRankInfo[];
  }
}

const { reception } = CmdEnumActivityType;

type Counters = Pick<
  CmdReceptionInfoRspMsg,
  | 'searchCount'
  | 'searchBuyCount'
  | 'eventRefId'
  | 'feastCount'
  | 'feastProcess'
  | 'strengthCount'
  | 'aidCount'
  | 'aidBuyCount'
  | 'negotiaveCountRewards'
  | 'feastCountRewards'
  | 'serverIds'
  | 'totalNegotiaveCount'
> & { searchRecTime: number; shops: Map<number, number>; logs: CmdReceptionDonation[] };

const CLOSING = { name: NotifyName.FeastRemove };

const nothingYet = (): Counters => ({
  searchCount: 0,
  searchRecTime: 0,
  searchBuyCount: 0,
  eventRefId: 0,
  feastCount: 0,
  feastProcess: 0,
  strengthCount: 0,
  aidCount: 0,
  aidBuyCount: 0,
  totalNegotiaveCount: 0,
  negotiaveCountRewards: [],
  feastCountRewards: [],
  serverIds: [],
  logs: [],
  shops: new Map(),
});

export class FeastProxy extends BaseProxy {
  static override readonly NAME = 'FeastProxy';

  static get re() {
    return registered(this);
  }

  /** Current activity round, and the time when its screen has to close. */
  private running = { activityId: '', endTime: 0 };
  private own = nothingYet();
  /** Supplier of ingredients whom the player met in the latest search. Undefined if the search had another result. */
  private negotiave: CmdReceptionNegotiave | undefined;
  /** Suppliers whom the player has met while searching for ingredients. */
  private self: CmdReceptionNegotiave[] = [];
  /** Suppliers that guild members have found and shared, so that other members can help to bargain. */
  private guilds: CmdReceptionNegotiave[] = [];
  /** Current visit of the merchant, and the scores of the players who have bargained with him. */
  private boss: CmdReceptionBoss | undefined;
  private selfRanks: CmdReceptionFeastRankRspMsg | undefined;
  private guildRanks: CmdReceptionFeastRankRspMsg | undefined;

  override onRegister() {
    const { it: socket } = SocketClient;
    socket.on(CmdCode.ReceptionNegotiaveShareBc, this, this.onShared);
    socket.on(CmdCode.ReceptionFeastBc, this, this.onDonation);
    socket.on(CmdCode.ReceptionBossInfoBc, this, this.onBoss);
    socket.on(CmdCode.ReceptionShopChargeBc, this, this.onCharged);
    const { ACTIVITY_ALL_REFRESH, ACTIVITY_ADD_UPDATE, ACTIVITY_REMOVE } = DynamicActivityNames;
    EventCenter.ED.on(ACTIVITY_ALL_REFRESH, this, this.awaitEnd);
    // The operator may have changed the end of the feast, so the timer that closes the feast's screen is set again.
    EventCenter.ED.on(ACTIVITY_ADD_UPDATE, this, ({ activityId }: DynamicActivityVO) => {
      if (activityId === this.info?.activityId) this.follow(NotifyName.FeastAdd);
    });
    EventCenter.ED.on(ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      if (activityId === this.running.activityId) this.follow(NotifyName.FeastRemove);
    });
  }

  override async dealOClock() {
    if (this.info) await this.sendReceptionInfo();
  }

  override clear() {
    ExpireTimerProxy.re.remove(this.running.endTime, CLOSING);
    this.running = { activityId: '', endTime: 0 };
    this.own = nothingYet();
    this.negotiave = this.boss = this.selfRanks = this.guildRanks = undefined;
    this.self = [];
    this.guilds = [];
  }

  // ---- activity and data tables

  get info() {
    return DynamicActivityProxy.re.getActivityVO(reception);
  }

  private follow(news: PlainNews) {
    this.awaitEnd();
    EventCenter.eventAll(news);
  }

  /** Sets a timer that closes the feast's screen at the end. Players can reopen the screen to claim rewards. */
  private awaitEnd() {
    ExpireTimerProxy.re.remove(this.running.endTime, CLOSING);
    const { activityId = '', endTime = 0 } = this.info ?? {};
    this.running = { activityId, endTime };
    if (endTime > TimerUtils.serverTime) ExpireTimerProxy.re.add(endTime, CLOSING);
  }

  private get activityId() {
    return this.info?.activityId ?? '';
  }

  private rows<Table extends keyof ActivityTables>(table: Table): readonly ActivityTables[Table][] {
    return this.info?.rows(table) ?? [];
  }

  getConfigRef() {
    return this.rows('receptionConfigRef').at(-1) ?? null;
  }

  getEventRef(wanted: number) {
    return this.rows('receptionEventRef').find(({ refId }) => refId === wanted) ?? null;
  }

  getNegotiaveRef(wanted: number) {
    return this.rows('receptionNegotiaveRef').find(({ refId }) => refId === wanted) ?? null;
  }

  getNegotiaveCountRefs() {
    return this.rows('receptionNegotiaveCountRef');
  }

  getBossRankRefs(monster: number) {
    return this.rows('receptionBossRankRef').filter(({ monsterRefId }) => monsterRefId === monster);
  }

  getBossRankRef(monster: number, rank: number) {
    return this.getBossRankRefs(monster).find(({ min, max }) => min <= rank && rank <= max) ?? null;
  }

  getShopRefs(wanted: number) {
    return forSale(this.rows('receptionShopRef')).filter(({ type }) => type === wanted);
  }

  getItemRefs() {
    return this.rows('receptionItemRef');
  }

  getFeastRefs() {
    return this.rows('receptionFeastRef');
  }

  getFeastReward() {
    return this.rows('receptionFeastRankRef');
  }

  getFeastGuildReward() {
    return this.rows('receptionFeastGuildRankRef');
  }

  // ---- prices of the n-th purchase

  getSearchCountRef(n: number) {
    return nth(this.rows('receptionSearchCountRef'), n);
  }

  getNegotiaveCostRef(n: number) {
    return nth(this.rows('receptionNegotiaveCostRef'), n);
  }

  getAidCountRef(n: number) {
    return nth(this.rows('receptionNegotiaveAidCountRef'), n);
  }

  getCDCountRef(n: number) {
    return nth(this.rows('receptionBossCDCountRef'), n);
  }

  getLootCountRef(n: number) {
    return nth(this.rows('receptionBossLootCountRef'), n);
  }

  getStrengthCountRef(n: number) {
    return nth(this.rows('receptionStrengtheningCountRef'), n);
  }

  // ---- times of the feast and merchant

  /** Returns the milliseconds until the feast ends, or -1 if it isn't open. */
  getTime() {
    const { startTime = 0, endTime = 0 } = this.info ?? {};
    return leftOf(startTime, endTime);
  }

  /** Returns the milliseconds left to claim rewards for ranks, or -1 if they can't be claimed now. */
  getRewardTime() {
    const { awardStartTime = 0, awardEndTime = 0 } = this.info ?? {};
    return leftOf(awardStartTime, awardEndTime);
  }

  /** Returns the merchant's current visit while players can still bargain with him, otherwise his next visit. */
  getCurBossRefbyAll(): ReceptionBossRef | undefined {
    const refs = this.rows('receptionBossRef');
    const now = TimerUtils.serverTime;
    const { boss } = this;
    const isMeant = (row: ReceptionBossRef) => {
      const [start, end] = windowOf(row);
      if (start > now) return true;
      return now <= end && (!boss || (boss.refId === row.refId && boss.hp > 0));
    };
    return refs.find(isMeant) ?? refs[0];
  }

  getBossRefs() {
    return this.rows('receptionBossRef');
  }

  /** Returns the merchant's latest visit that has begun today, or his first visit if none has begun. */
  getCurBossRefByTime(): ReceptionBossRef | undefined {
    const refs = this.rows('receptionBossRef');
    return refs.findLast((row) => windowOf(row)[0] < TimerUtils.serverTime) ?? refs[0];
  }

  // ---- state of the player and the guild

  /** Returns how many more times the player can search for ingredients. */
  getCount() {
    return this.own.searchCount;
  }

  /**
   * Returns when the player began to wait for one more search for ingredients, or 0 if they already have the maximum.
   */
  getSearchTime() {
    return this.own.searchRecTime;
  }

  getBuyCount() {
    return this.own.searchBuyCount;
  }

  getEventId() {
    return this.own.eventRefId;
  }

  clearEventId() {
    this.own.eventRefId = 0;
  }

  /** Returns how many feast tables the player's guild has laid. */
  getLv() {
    return this.own.feastCount;
  }

  /** Returns the score that the player's guild has collected for its next feast table. */
  getProcess() {
    return this.own.feastProcess;
  }

  getNegotiaveRewards(): readonly number[] {
    return this.own.negotiaveCountRewards;
  }

  getFeastRewards(): readonly number[] {
    return this.own.feastCountRewards;
  }

  getShopInfoCount(refId: number) {
    return this.own.shops.get(refId) ?? 0;
  }

  getServerIds(): readonly number[] {
    return this.own.serverIds;
  }

  getNegotiave() {
    return this.negotiave;
  }

  getSelf(): readonly CmdReceptionNegotiave[] {
    return this.self;
  }

  getGuilds(): readonly CmdReceptionNegotiave[] {
    return this.guilds;
  }

  getBoss() {
    return this.boss;
  }

  /**
   * Returns the log of the merchant's visit, newest entry first: the player's bargaining with the merchant, and score
   * that was stolen by the player or from them.
   */
  getBossLogs(): readonly CmdReceptionBossLog[] {
    return this.boss?.logs ?? [];
  }

  getLogs(): readonly CmdReceptionDonation[] {
    return this.own.logs;
  }

  getStrengthCount() {
    return this.own.strengthCount;
  }

  getAidCount() {
    return this.own.aidCount;
  }

  getAidBuyCount() {
    return this.own.aidBuyCount;
  }

  getTotalNegotiaveCount() {
    return this.own.totalNegotiaveCount;
  }

  getSelfRanks() {
    return this.selfRanks;
  }

  getGuildRanks() {
    return this.guildRanks;
  }

  async sendReceptionInfo() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionInfo, { activityId });
    const { $typeName, shopInfos, searchRecTime, ...info } = copyMessage(reply);
    const shops = new Map(shopInfos.map(({ refId, count }) => [refId, count]));
    info.logs.sort((a, b) => Number(b.time - a.time));
    this.own = { ...info, shops, searchRecTime: Number(searchRecTime) };
    this.sendNotification(CmdCode.ReceptionInfo);
  }

  // ---- searches for ingredients

  async sendReceptionEventSearch() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionEventSearch, { activityId });
    const { eventRefId, searchCount } = reply;
    Object.assign(this.own, { eventRefId, searchCount, searchRecTime: Number(reply.searchRecTime) });
    this.negotiave = reply.negotiave;
    if (reply.negotiave) void this.sendReceptionNegotiaveList();
    this.sendNotification(CmdCode.ReceptionEventSearch);
  }

  /**
   * Accepts an offer from somebody whom the player met while searching for ingredients, or refuses it (`cancel`).
   * If two treasure chests are offered, the player buys the first one if `choose` is true, otherwise the second one.
   */
  async sendReceptionEventChoose(choose: boolean, cancel: boolean) {
    const request = { activityId: this.activityId, choose, cancel };
    const { reward } = await SocketClient.it.send(CmdCode.ReceptionEventChoose, request);
    this.clearEventId();
    this.sendNotification(CmdCode.ReceptionEventChoose, ItemUtils.server2itemList(reward));
  }

  async sendReceptionBuySearchCount() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionBuySearchCount, { activityId });
    this.own.searchCount = reply.curSearchCount;
    this.own.searchRecTime = Number(reply.searchRecTime);
    this.own.searchBuyCount++;
    this.sendNotification(CmdCode.ReceptionBuySearchCount);
  }

  // ---- bargaining with suppliers of ingredients

  async sendReceptionNegotiaveList() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionNegotiaveList, { activityId });
    this.self = reply.self;
    this.guilds = reply.guilds;
    this.sendNotification(CmdCode.ReceptionNegotiaveList);
  }

  async sendReceptionNegotiaveBattle(id: string) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionNegotiaveBattle, { activityId, id });
    this.replay(reply, [reply.rewards, reply.lastRewards]);
    if (this.negotiave?.id === id) this.negotiave = reply.negotiave;
    this.own.totalNegotiaveCount++;
    this.own.aidCount = reply.lessAidCount;
    void this.sendReceptionNegotiaveList();
    this.sendNotification(CmdCode.ReceptionNegotiaveBattle);
  }

  async sendReceptionNegotiaveShare(id: string) {
    await SocketClient.it.send(CmdCode.ReceptionNegotiaveShare, { activityId: this.activityId, id });
    void this.sendReceptionNegotiaveList();
    this.sendNotification(CmdCode.ReceptionNegotiaveShare);
  }

  async sendReceptionNegotiaveClose(id: string) {
    await SocketClient.it.send(CmdCode.ReceptionNegotiaveClose, { activityId: this.activityId, id });
    void this.sendReceptionNegotiaveList();
    this.sendNotification(CmdCode.ReceptionNegotiaveClose);
  }

  async sendReceptionNegotiaveGetReward(id: string) {
    const { activityId } = this;
    const { rewards } = await SocketClient.it.send(CmdCode.ReceptionNegotiaveGetReward, { activityId, id });
    void this.sendReceptionNegotiaveList();
    this.tell(CmdCode.ReceptionNegotiaveGetReward, rewards);
  }

  async sendReceptionNegotiaveCountReward(refId: number) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionNegotiaveCountReward, { activityId, refId });
    this.own.negotiaveCountRewards.push(reply.refId);
    this.tell(CmdCode.ReceptionNegotiaveCountReward, reply.rewards);
  }

  async sendReceptionBuyAidCount() {
    const { activityId } = this;
    const { aidCount, aidBuyCount } = await SocketClient.it.send(CmdCode.ReceptionBuyAidCount, { activityId });
    Object.assign(this.own, { aidCount, aidBuyCount });
    this.sendNotification(CmdCode.ReceptionBuyAidCount);
  }

  private onShared() {
    void this.sendReceptionNegotiaveList();
    this.sendNotification(CmdCode.ReceptionNegotiaveShareBc);
  }

  // ---- feast tables, for which guild members donate ingredients

  async sendReceptionFeastDonate(itemRefId: number, count: number) {
    const request = { activityId: this.activityId, itemRefId, count };
    const reply = await SocketClient.it.send(CmdCode.ReceptionFeastDonate, request);
    Object.assign(this.own, { feastCount: reply.count, feastProcess: reply.process });
    this.sendNotification(CmdCode.ReceptionFeastDonate, reply.log);
  }

  private onDonation({ count, process, log }: CmdReceptionFeastBC) {
    Object.assign(this.own, { feastCount: count, feastProcess: process });
    if (log) this.own.logs.unshift(log);
    this.sendNotification(CmdCode.ReceptionFeastBc);
  }

  async sendReceptionFeastCountReward(refId: number) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionFeastCountReward, { activityId, refId });
    this.own.feastCountRewards.push(reply.refId);
    this.tell(CmdCode.ReceptionFeastCountReward, reply.rewards);
  }

  async sendReceptionFeastGuildPersonRank() {
    const { activityId } = this;
    const { rankInfos } = await SocketClient.it.send(CmdCode.ReceptionFeastGuildPersonRank, { activityId });
    this.sendNotification(
      CmdCode.ReceptionFeastGuildPersonRank,
      rankInfos.sort((a, b) => b.score - a.score),
    );
  }

  // ---- leaderboards

  async sendReceptionFeastRank() {
    const { activityId } = this;
    this.selfRanks = await SocketClient.it.send(CmdCode.ReceptionFeastRank, { activityId });
    this.sendNotification(CmdCode.ReceptionFeastRank);
  }

  async sendReceptionFeastGuildRank() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionFeastGuildRank, { activityId });
    this.guildRanks = { ...copyMessage(reply), $typeName: 'CmdReceptionFeastRankRspMsg' };
    this.sendNotification(CmdCode.ReceptionFeastGuildRank);
  }

  async sendReceptionRankReward() {
    const { activityId } = this;
    const { rewards } = await SocketClient.it.send(CmdCode.ReceptionRankReward, { activityId });
    if (this.selfRanks) this.selfRanks.reward = true;
    this.tell(CmdCode.ReceptionRankReward, rewards);
  }

  async sendReceptionGuildRankReward() {
    const { activityId } = this;
    const { rewards } = await SocketClient.it.send(CmdCode.ReceptionGuildRankReward, { activityId });
    if (this.guildRanks) this.guildRanks.reward = true;
    this.tell(CmdCode.ReceptionGuildRankReward, rewards);
  }

  // ---- bargaining with the merchant, and robberies

  private keepBoss(boss: CmdReceptionBoss | undefined) {
    boss?.logs.sort(newestFirst);
    this.boss = boss;
  }

  async sendReceptionBossInfo(refId: number) {
    const { activityId } = this;
    const { bossInfo } = await SocketClient.it.send(CmdCode.ReceptionBossInfo, { activityId, refId });
    this.keepBoss(bossInfo);
    this.sendNotification(CmdCode.ReceptionBossInfo);
  }

  private onBoss({ vo }: CmdReceptionBossInfoBC) {
    this.keepBoss(vo);
    this.sendNotification(CmdCode.ReceptionBossInfoBc);
  }

  async sendReceptionBossBattle(refId: number) {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionBossBattle, { activityId, refId });
    this.keepBoss(reply.vo);
    this.replay(reply, [reply.rewards, reply.lastRewards, this.getBossLogs()[0]?.score ?? 0]);
    this.sendNotification(CmdCode.ReceptionBossBattle);
  }

  async sendReceptionBossRefreshAtkCd(refId: number) {
    const { activityId } = this;
    const { atkCDCount } = await SocketClient.it.send(CmdCode.ReceptionBossRefreshAtkCd, { activityId, refId });
    if (this.boss) Object.assign(this.boss, { atkCDCount, lastAtkTime: 0n });
    this.sendNotification(CmdCode.ReceptionBossRefreshAtkCd);
  }

  /**
   * Starts a battle to steal another player's score. `uuid` is the ID of an earlier robbery that the player avenges, or
   * an empty string.
   */
  async sendReceptionBossLootOthers(refId: number, targetId: number, uuid: string) {
    const request = { activityId: this.activityId, refId, targetId, uuid };
    const reply = await SocketClient.it.send(CmdCode.ReceptionBossLootOthers, request);
    const { result, logs, lootCount } = reply;
    const avenging = uuid ? logs.find(({ srcUuid }) => srcUuid === uuid) : undefined;
    this.replay(reply, [(avenging ?? logs[0])?.score ?? 0]);
    const { boss } = this;
    if (boss) {
      for (const log of logs) {
        const known = boss.logs.find((other) => other.uuid === log.uuid);
        if (known) known.revenge = log.revenge;
        else boss.logs.push(log);
      }
      boss.logs.sort(newestFirst);
      boss.lootCount = lootCount;
    }
    // Extra power that the player has bought is used up by a victory, but not by a defeat.
    if (result?.isVictory) this.own.strengthCount = 0;
    this.sendNotification(CmdCode.ReceptionBossLootOthers);
  }

  /** Buys a ticket with which the player can steal score from another player once more. */
  async sendReceptionBossLootBuyCount(refId: number) {
    await SocketClient.it.send(CmdCode.ReceptionBossLootBuyCount, { activityId: this.activityId, refId });
    this.sendNotification(CmdCode.ReceptionBossLootBuyCount);
  }

  async sendReceptionStrengtheningBuyCount() {
    const { activityId } = this;
    const reply = await SocketClient.it.send(CmdCode.ReceptionStrengtheningBuyCount, { activityId });
    this.own.strengthCount = reply.strengtheningCount;
    this.sendNotification(CmdCode.ReceptionStrengtheningBuyCount);
  }

  // ---- shop of the feast

  async sendReceptionShopBuy(refId: number, count: number) {
    const request = { activityId: this.activityId, refId, count };
    const reply = await SocketClient.it.send(CmdCode.ReceptionShopBuy, request);
    this.own.shops.set(reply.refId, reply.count);
    this.tell(CmdCode.ReceptionShopBuy, reply.rewards);
  }

  private onCharged({ refId, count, rewards }: CmdReceptionShopChargeBC) {
    this.own.shops.set(refId, count);
    this.tell(CmdCode.ReceptionShopChargeBc, rewards);
  }

  private tell(code: PlainNews, rewards: readonly CmdItemVO[]) {
    showGains(rewards);
    this.sendNotification(code);
  }

  private replay(reply: { result?: CmdBattleResult }, shown: FightProxy['customReward']) {
    if (!reply.result) return;
    FightProxy.re.customReward = shown;
    FightProxy.re.hand(FightType.feast, reply);
  }
}

const newestFirst = (a: CmdReceptionBossLog, b: CmdReceptionBossLog) => Number(b.logTime - a.logTime);

const nth = <Row extends { count: number }>(rows: readonly Row[], n: number) =>
  rows.findLast(({ count }) => count === n) ?? rows.at(-1) ?? null;

function leftOf(from: number, to: number) {
  const now = TimerUtils.serverTime;
  return from < now && now < to ? to - now : -1;
}

/** Returns the times when the merchant comes and leaves today. */
export function windowOf({ startTime, duration }: Pick<ReceptionBossRef, 'startTime' | 'duration'>) {
  const start = TimerUtils.getNowZeroPoint() + startTime * Minute;
  return [start, start + duration * Minute] as const;
}

/**
 * State and requests of the cross-server item contest (三城品茗): players use special items to score for themselves and for
 * their server. They also get points, which they exchange for rewards.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { DynamicActivityState } from '../../core/defs/DynamicActivityState';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdKfLimitRankInfoRspMsg } from '../../gen/proto/kfLimitRank_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { KeLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { KFChallengeRankListVO } from '../kfRankActivity/KFChallengeRankListVO';
import { serverName } from '../kfRankActivity/serverName';
import { GlobalData } from '../player/GlobalData';
import { forSale } from '../recharge/forSale';
import type { KfLimitRankShopRef } from './consumeRankTables';
import { KfLimitRankVO } from './KfLimitRankVO';
import { showUsed } from './LimitTimeConsumeProxy';

/**
 * Keeps two maps keyed by activity ID: the player's own record, filled from info replies, and the
 * leaderboard, filled from rank replies. When an activity is added, its record is requested, and
 * that record then supplies the contest type which the table lookups by activity ID need, so they
 * give empty lists until the reply arrives. Replies to purchases, uses, exchanges and claims
 * update the loaded record in place, then send a notification and refresh the badges. The badge
 * checks combine this state with the end time of the activity.
 */
const { kfLimitRankActivity } = CmdEnumActivityType;
/**
 * These names are keys of `ActivityTables`, so the row type that `getRef` returns follows from the
 * name passed in.
 */
type Table =
  | 'kfLimitRankTypeRef'
  | 'kfLimitRankShopRef'
  | 'kfLimitRankPointsRef'
  | 'kfLimitRankRewardRef'
  | 'kfLimitServerRankRewardRef';

export class KfLimitRankProxy extends BaseProxy {
  static override readonly NAME = 'KfLimitRankProxy';
  static readonly kfLimitRankTypeRef = 'kfLimitRankTypeRef';
  static readonly kfLimitRankShopRef = 'kfLimitRankShopRef';
  static readonly kfLimitRankPointsRef = 'kfLimitRankPointsRef';
  static readonly kfLimitRankRewardRef = 'kfLimitRankRewardRef';
  static readonly kfLimitServerRankRewardRef = 'kfLimitServerRankRewardRef';

  static get re() {
    return registered(this);
  }

  /** The player's purchases, points and claimed rewards in each contest, by activity ID. */
  private readonly infos = new Map<string, KfLimitRankVO>();
  /** Leaderboards, by activity ID. */
  private readonly ranks = new Map<string, KFChallengeRankListVO>();

  /**
   * Records follow the activity list: an added contest is requested and a removed one is dropped
   * from both maps. Final leaderboards are requested when rewards become claimable, and again when
   * the game view opens, which covers contests that had already ended by then.
   */
  override onRegister() {
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_ADD, this, this.onAdded);
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      this.infos.delete(activityId);
      this.ranks.delete(activityId);
    });
    ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      // The event carries activity types and no IDs, so `fetchFinal` goes through the loaded
      // contests and picks those in the rewarding state.
      if (types.includes(kfLimitRankActivity)) this.fetchFinal();
    });
    ED.on(NotifyName.OPEN_GAME_VIEW, this, () => {
      this.checkBadges();
      this.fetchFinal();
    });
  }

  override getInitReqFns() {
    // The first reply goes through the same `takeInfos` as later reloads, so both store records
    // and notify in the same way.
    return { cmdCode: CmdCode.KfLimitRankInfo, fn: (reply: CmdKfLimitRankInfoRspMsg) => this.takeInfos(reply) };
  }

  /**
   * Reloads the player's purchases, because at midnight the server sends unclaimed free items by mail, and counts them
   * as bought.
   */
  override async dealOClock() {
    // The requests run in parallel, and the promise resolves once their replies are stored. The
    // type comes from the loaded record, so a contest without a record is not reloaded here.
    await Promise.all([...this.infos].map(([activityId, { type }]) => this.sendKfLimitRankInfo(activityId, type)));
  }

  override clear() {
    this.infos.clear();
    this.ranks.clear();
  }

  private onAdded(activityId: string) {
    // The `refId` of the first row is the contest type that the server expects. If the activity is
    // unknown, the table is empty or the ID is 0, nothing is requested.
    const [type] = DynamicActivityProxy.re.getActivityVOById(activityId)?.rows('kfLimitRankTypeRef') ?? [];
    if (type?.refId) void this.sendKfLimitRankInfo(activityId, type.refId);
  }

  /** Loads the final leaderboards of contests that have ended and whose rewards can be claimed. */
  private fetchFinal() {
    for (const { activityId, type } of this.infos.values()) {
      const { state } = DynamicActivityProxy.re.getActivityStateByActivityId(activityId);
      // The type is taken from the player's record, so a contest has to be loaded before its final
      // leaderboard can be requested.
      if (state === DynamicActivityState.rewarding) void this.sendKfLimitScoreRank(activityId, type);
    }
  }

  private checkBadges() {
    // The cast names the one controller method needed here. Nothing happens while no controller is
    // registered under this key.
    (badgeControllers.get('kfLimitRankCtrl') as { checUpdateRed(): void } | undefined)?.checUpdateRed();
  }

  // ---- contest, shop and ranks

  /** Returns the first activity that contains this type of contest. */
  getActivityVO(type: number) {
    const activities = DynamicActivityProxy.re.getActivityVOs(kfLimitRankActivity);
    // One activity can hold several contest types, so it matches if any of its type rows has this
    // ID.
    return activities.find((activity) => activity.rows('kfLimitRankTypeRef').some(({ refId }) => refId === type));
  }

  /**
   * Copies the rows into a new array, so a caller can reorder the result without changing the
   * activity's table. The result is empty if no activity has this type.
   */
  getRef<Name extends Table>(table: Name, type: number): ActivityTables[Name][] {
    return [...(this.getActivityVO(type)?.rows(table) ?? [])];
  }

  /**
   * Meant for callers that expect the record to be loaded, as a miss is logged. The badge checks
   * read `infos` directly, because for them a missing record just means no badge.
   */
  getDictionaryKfLimitInfoVO(activityId: string) {
    const info = this.infos.get(activityId);
    if (!info) KeLog.warn('no data has loaded for the item contest', activityId);
    return info;
  }

  getRankInfo(activityId: string) {
    // Undefined until a leaderboard reply with data has arrived, which the badge checks use to
    // decide where to read the rank from.
    return this.ranks.get(activityId);
  }

  getServerName(serverId: number) {
    return serverName(serverId);
  }

  getShopList(activityId: string) {
    // Only this list passes through `forSale`. `getUseList` reads the same table without it, so
    // what is on sale has no effect on which items in the bag can be used.
    return forSale(this.rowsOf(activityId, 'kfLimitRankShopRef'));
  }

  getExchangeList(activityId: string) {
    return this.rowsOf(activityId, 'kfLimitRankPointsRef');
  }

  getRankList(activityId: string) {
    return this.rowsOf(activityId, 'kfLimitRankRewardRef');
  }

  getServerRankList(activityId: string) {
    return this.rowsOf(activityId, 'kfLimitServerRankRewardRef');
  }

  /** Returns the rows of a data table that belong to this contest's type. */
  private rowsOf<Name extends Exclude<Table, 'kfLimitRankTypeRef'>>(activityId: string, table: Name) {
    const type = this.getDictionaryKfLimitInfoVO(activityId)?.type;
    const rows = type === undefined ? [] : this.getRef(table, type);
    // The table can hold rows of several types. For a contest of type 2, rows of type 1 or 3 are
    // dropped here.
    return rows.filter((row) => row.type === type);
  }

  /** Returns the items in the player's bag that can be used to score. */
  getUseList(activityId: string) {
    return this.rowsOf(activityId, 'kfLimitRankShopRef').flatMap(({ refId }) => {
      // The ID of a shop row is also the item ID, so it finds the item in the bag directly.
      // Returning a list of one or none lets `flatMap` drop items the player doesn't have.
      const item = ItemProxy.re.getItemVO(refId);
      return item && item.count > 0 ? [item] : [];
    });
  }

  // ---- badges

  /** Returns true if the shop still offers the player a free item, or an item that is sold for coins. */
  hasItemRed(activityId: string) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    const own = this.infos.get(activityId);
    // There is no badge without a loaded record, or from the exact end time onwards.
    if (!activity || !own || activity.endTime <= TimerUtils.serverTime) return false;
    // A row needs purchases left: with an amount of 5 and 5 bought, it is skipped. A row with
    // `vipExp` above 0 is then judged by today's recharge alone, and its price is not looked at;
    // other rows count if they cost coins.
    return this.getShopList(activityId).some(
      (row) => row.amount > own.getShopBuyCount(row.refId) && (isFree(row) ? isRecharged(row) : isForCoins(row)),
    );
  }

  /** Returns true if the player can claim a reward for their own rank. */
  hasRankRewardRed(activityId: string) {
    const own = this.infos.get(activityId);
    const board = this.getRankInfo(activityId);
    // Once a leaderboard is loaded it decides alone, even if the player is not on it. Before that,
    // the rank in the player's record is used. No rank becomes 0, which matches only a reward row
    // whose `minRank` is 0 or less.
    const place = (board ? board.selfPersonInfo : own?.selfPersonInfo)?.rank ?? 0;
    return !!own && !own.rankReward && this.isRewarded(activityId, 'kfLimitRankRewardRef', own.type, place);
  }

  /** Returns true if the player can claim a reward for the rank of their server. */
  hasServerRankRed(activityId: string) {
    const own = this.infos.get(activityId);
    const board = this.getRankInfo(activityId);
    const place = (board ? board.selfServerInfo?.rank : own?.selfPersonInfo?.rank) ?? 0;
    // The two rewards have separate flags, so claiming the personal one leaves this badge on.
    return !!own && !own.serverRankReward && this.isRewarded(activityId, 'kfLimitServerRankRewardRef', own.type, place);
  }

  /** Returns true if the contest has ended and there is a reward for this rank. */
  private isRewarded(
    activityId: string,
    table: 'kfLimitRankRewardRef' | 'kfLimitServerRankRewardRef',
    type: number,
    place: number,
  ) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    // This is the exact opposite of the time check in `hasItemRed`: when the server time equals
    // the end time, the shop badge is already off and reward badges are possible.
    if (!activity || activity.endTime > TimerUtils.serverTime) return false;
    // Both ends of the range count. A row from 4 to 10 covers ranks 4 and 10, but not 11.
    return this.getRef(table, type).some(({ minRank, maxRank }) => minRank <= place && place <= maxRank);
  }

  // ---- requests

  async sendKfLimitRankInfo(activityId: string, type: number) {
    this.takeInfos(await SocketClient.it.send(CmdCode.KfLimitRankInfo, { activityId, type }));
  }

  private takeInfos({ vos }: Pick<CmdKfLimitRankInfoRspMsg, 'vos'>) {
    // Each listed contest gets a new record object, so a reference kept from before the reply no
    // longer receives updates. Contests that the reply doesn't list keep their records.
    for (const vo of vos) this.infos.set(vo.activityId, new KfLimitRankVO(vo));
    // Sent once after the loop, so listeners find all records of the reply in place.
    this.sendNotification(CmdCode.KfLimitRankInfo);
  }

  async sendKfLimitRankBuy(activityId: string, shopRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.KfLimitRankBuy, { activityId, shopRefId, count });
    const { shopInfo } = reply;
    // The count in the reply replaces the stored one and is not added to it. It must be stored
    // before `tell`, whose badge check compares it with the row's amount.
    if (shopInfo) this.infos.get(reply.activityId)?.setShopInfo(shopInfo.shopRefId, shopInfo.buyCount);
    this.tell(CmdCode.KfLimitRankBuy, reply.reward);
  }

  async sendKfLimitRankUse(activityId: string, shopRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.KfLimitRankUse, { activityId, shopRefId, count });
    const own = this.infos.get(reply.activityId);
    // The reply holds the new total, so the gain is the difference from the stored points: 120
    // before and 150 now shows 30. This has to run before the next line overwrites the old total.
    showUsed(reply.reward, reply.addScore, reply.points - (own?.points ?? 0));
    if (own) own.points = reply.points;
    // `showUsed` has already shown the reward, so an empty list keeps `tell` from showing it
    // again.
    this.tell(CmdCode.KfLimitRankUse, []);
  }

  async sendKfLimitRankExchange(activityId: string, refId: string, count: number) {
    const reply = await SocketClient.it.send(CmdCode.KfLimitRankExchange, { activityId, refId, count });
    const own = this.infos.get(reply.activityId);
    // The reply holds the points left after the exchange, which replace the stored total.
    if (own) own.points = reply.points;
    if (reply.exchangeInfo) own?.setChangeInfo(reply.exchangeInfo.refId, reply.exchangeInfo.exchangeCount);
    this.tell(CmdCode.KfLimitRankExchange, reply.reward);
  }

  async sendKfLimitScoreRank(activityId: string, type: number) {
    const { rspInfo } = await SocketClient.it.send(CmdCode.KfLimitScoreRank, { activityId, type });
    // A reply without data keeps the leaderboard loaded earlier, and listeners are notified either
    // way.
    if (rspInfo) this.ranks.set(rspInfo.activityId, new KFChallengeRankListVO(rspInfo));
    this.sendNotification(CmdCode.KfLimitScoreRank, activityId);
  }

  async sendKfLimitRankReward(activityId: string, serverReward: boolean) {
    const own = this.getDictionaryKfLimitInfoVO(activityId);
    // The request needs the contest type from the record, so without a record nothing is sent.
    if (!own) return;
    const { type } = own;
    const reply = await SocketClient.it.send(CmdCode.KfLimitRankReward, { activityId, type, serverReward });
    // The reply decides which of the two flags is set. Setting it before `tell` lets the badge
    // check see the reward as claimed.
    own[reply.serverReward ? 'serverRankReward' : 'rankReward'] = true;
    this.tell(CmdCode.KfLimitRankReward, reply.reward);
  }

  /**
   * Last step of the requests that change the player's record. Callers update the record first,
   * because both the listeners and the badge check read it.
   */
  private tell(code: PlainNews, reward: CmdItemVO[]) {
    if (reward.length) showGains(reward);
    this.sendNotification(code);
    this.checkBadges();
  }
}

const isFree = ({ vipExp }: KfLimitRankShopRef) => vipExp > 0;
/**
 * Reaching the threshold exactly is enough: with a `vipExp` of 100, a recharge of 100 today
 * qualifies and 99 doesn't.
 */
const isRecharged = ({ vipExp }: KfLimitRankShopRef) => vipExp <= Number(GlobalData.player.cumulativeChargeDaily);
/**
 * Looks at the first item of the price only. A price that yields no items is not a coin price.
 */
const isForCoins = ({ price }: KfLimitRankShopRef) => ItemUtils.design2itemList(price)[0]?.itemRefId === eItem.DOLLAR;

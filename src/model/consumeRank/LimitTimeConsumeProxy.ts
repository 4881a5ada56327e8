/**
 * State and requests of the item contest (烟花盛会): players use special items to reach a better rank. They also get
 * points, which they exchange for rewards.
 */
import { ItemRefMgr } from '../../core/config/ItemRefMgr';
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { readJson } from '../../core/util/readJson';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdLimitRankExchangeInfo, CmdLimitRankShopInfo } from '../../gen/proto/limitRank_pb';
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdItemType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ItemProxy } from '../item/ItemProxy';
import type { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';

/**
 * Mirrors the listed contests in a map and, for each new one, loads the player's purchases and
 * exchanges and then the leaderboard. Both replies are merged into one state object per activity
 * ID, which the getters read without creating it. Buying and exchanging replace single entries of
 * that object, while using items and claiming a reward reload the leaderboard. The finders turn a
 * button number or an item ID into the activity ID that the other lookups and the requests take.
 */
const { LimitRankActivity } = CmdEnumActivityType;

/** The player's purchases and exchanges in one contest, and its leaderboard. */
interface Own {
  shop: CmdLimitRankShopInfo[];
  exchanges: CmdLimitRankExchangeInfo[];
  rank: CmdRankInfoVO[];
  /**
   * Missing until a leaderboard reply has supplied it.
   */
  myRank?: CmdMyRankInfoVO;
}

export class LimitTimeConsumeProxy extends BaseProxy {
  static override readonly NAME = 'LimitTimeConsumeProxy';

  static get re() {
    return registered(this);
  }

  /** Current contests, by activity ID. */
  private readonly activities = new Map<string, DynamicActivityVO>();
  /** The player's state in each contest, by activity ID. */
  private readonly own = new Map<string, Own>();

  override onRegister() {
    const { ED } = EventCenter;
    const { ACTIVITY_ALL_REFRESH, ACTIVITY_ADD, ACTIVITY_REMOVE, ACTIVITY_REWARDING } = DynamicActivityNames;
    // Both events run the same `load`, which compares the whole list with the map. A repeated
    // event therefore requests nothing for contests that are already known.
    ED.on(ACTIVITY_ALL_REFRESH, this, this.load);
    ED.on(ACTIVITY_ADD, this, this.load);
    // Forgetting the contest here also means that `load` treats it as new if it is listed again.
    ED.on(ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      this.activities.delete(activityId);
      this.own.delete(activityId);
    });
    ED.on(ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      // The event names activity types and no IDs, so every known contest is refreshed.
      if (types.includes(LimitRankActivity)) for (const id of this.activities.keys()) void this.refresh(id);
    });
  }

  /**
   * With the maps empty, the next `load` counts each listed contest as new and requests its state
   * again.
   */
  override clear() {
    this.activities.clear();
    this.own.clear();
  }

  private load() {
    const listed = DynamicActivityProxy.re.getActivityVOs(LimitRankActivity);
    // Has to be worked out before the next line fills the map, or no contest would count as new.
    const added = listed.filter(({ activityId }) => !this.activities.has(activityId));
    // Known contests are set again too, so the map holds the objects from the current list.
    // Setting an existing key keeps its place in the order, which the `findLast` lookups depend
    // on.
    for (const activity of listed) this.activities.set(activity.activityId, activity);
    for (const { activityId } of added) void this.refresh(activityId);
    // The city icons are updated without waiting for the replies, since whether a button is shown
    // depends on `activities` and not on the player's state.
    if (added.length) EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  /** Loads the player's state and the leaderboard of a contest, then updates its badge. */
  private async refresh(activityId: string) {
    // The requests run one after the other, and the badge is checked once both replies are stored.
    // If either request fails, the steps after it don't run.
    await this.sendLimitRankActivityInfo(activityId);
    await this.sendLimitRankActivityRankInfo(activityId);
    const badges = badgeControllers.get('limitTimeConsumeCtrlFn') as { checkTotal(id: string): void } | undefined;
    badges?.checkTotal(activityId);
  }

  /**
   * Creates and stores an empty state on first use, so a reply can be merged in whichever arrives
   * first.
   */
  private ownIn(activityId: string): Own {
    const own = this.own.get(activityId) ?? { shop: [], exchanges: [], rank: [] };
    this.own.set(activityId, own);
    return own;
  }

  // ---- finding contests

  getActivityIds() {
    return [...this.activities.keys()];
  }

  /** Returns true if there is a contest for a button on the city screen. `icon` is the button's number, from 1 to 4. */
  isOpen(icon: number) {
    return !!this.getActivityId(icon);
  }

  getActivityId(icon: number) {
    // If several contests have the same button number, the one added to the map last wins. The
    // result is null if none matches.
    return this.getActivityIds().findLast((id) => this.getTypeRef(id)?.refId === icon) ?? null;
  }

  getActivityIdByItem(itemRefId: number) {
    // An item may be sold in more than one contest; again the one added last is chosen.
    return this.getActivityIds().findLast((id) => this.getShopRef(id, itemRefId)) ?? null;
  }

  /**
   * Accepts null, so the result of `getActivityId` or `getActivityIdByItem` can be passed in
   * unchecked.
   */
  getInfo(activityId: string | null | undefined) {
    return this.activities.get(activityId ?? '');
  }

  // ---- data tables

  getTypeRef(activityId: string) {
    // Uses the last row if there are several, and gives undefined for an unknown contest or an
    // empty table.
    return this.getInfo(activityId)?.rows('limitRankActivityTypeRef').at(-1);
  }

  getShopRefs(activityId: string) {
    return this.getInfo(activityId)?.rows('limitRankActivityShopRef') ?? [];
  }

  getPointsRefs(activityId: string) {
    return this.getInfo(activityId)?.rows('limitRankActivityPointsRef') ?? [];
  }

  getRankRefs(activityId: string) {
    return this.getInfo(activityId)?.rows('limitRankActivityRankRef') ?? [];
  }

  getShopRef(activityId: string, refId: number) {
    // The last row with this ID wins. `getActivityIdByItem` relies on the result being null when
    // the contest doesn't sell the item.
    return this.getShopRefs(activityId).findLast((row) => row.refId === refId) ?? null;
  }

  // ---- the player's state

  getShopInfo(activityId: string, shopRefId: number) {
    // Null means that no entry is recorded, whether the state hasn't loaded or the server listed
    // none for this item.
    return this.own.get(activityId)?.shop.find((info) => info.shopRefId === shopRefId) ?? null;
  }

  getExchangeInfo(activityId: string, refId: string) {
    return this.own.get(activityId)?.exchanges.find((info) => info.refId === refId) ?? null;
  }

  getRank(activityId: string) {
    // Undefined while the contest has no state at all, but an empty list once the purchases have
    // loaded and the leaderboard hasn't.
    return this.own.get(activityId)?.rank;
  }

  getMyRank(activityId: string) {
    return this.own.get(activityId)?.myRank;
  }

  getMyRankExtraInfo(activityId: string): { alreadyReceived?: boolean } {
    return readJson(this.getMyRank(activityId)?.extInfo, {});
  }

  /** Returns the items in the player's bag that can be used to score. */
  getUseList(activityId: string): ItemVO[] {
    return this.getShopRefs(activityId).flatMap(({ refId }) => {
      const item = ItemProxy.re.getItemVO(refId);
      // A missing item and a count of 0 both give an empty list, which `flatMap` drops.
      return item?.count ? [item] : [];
    });
  }

  // ---- requests

  async sendLimitRankActivityInfo(activityId: string) {
    const { shopInfo, exchangeInfo } = await SocketClient.it.send(CmdCode.LimitRankActivityInfo, { activityId });
    // Replaces the purchases and exchanges and leaves `rank` and `myRank` as they are, since those
    // come from a different request.
    Object.assign(this.ownIn(activityId), { shop: shopInfo, exchanges: exchangeInfo });
    this.sendNotification(CmdCode.LimitRankActivityInfo);
  }

  async sendLimitRankActivityBuy(activityId: string, shopRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.LimitRankActivityBuy, { activityId, shopRefId, count });
    const own = this.ownIn(activityId);
    const { shopInfo } = reply;
    // Drops the old entry for this item before adding the new one. Without that, `getShopInfo`
    // would keep finding the old entry, because it returns the first match.
    if (shopInfo) own.shop = [...own.shop.filter((info) => info.shopRefId !== shopInfo.shopRefId), shopInfo];
    showGains(reply.reward);
    this.sendNotification(CmdCode.LimitRankActivityBuy);
  }

  async sendLimitRankActivityUse(activityId: string, shopRefId: number, count: number) {
    const { reward } = await SocketClient.it.send(CmdCode.LimitRankActivityUse, { activityId, shopRefId, count });
    const { limitRankScore, limitRankPoints } = CmdItemType;
    // Score and points arrive as items in the reward, recognised by the type in their item row.
    // Two score items with counts of 10 and 20 give a score of 30.
    const sum = (type: number) =>
      reward.filter((item) => rowOf(item)?.type === type).reduce((all, item) => all + longToNumber(item.count), 0);
    // What remains is shown as real items, so score and points don't appear twice. An item without
    // a row is compared as type 0.
    const others = reward.filter((item) => ![limitRankScore, limitRankPoints].includes(rowOf(item)?.type ?? 0));
    showUsed(others, sum(limitRankScore), sum(limitRankPoints));
    this.sendNotification(CmdCode.LimitRankActivityUse);
    // Using items changes the score, so the leaderboard is loaded again. Listeners hear about the
    // use first and get a second notification when the new ranks are stored.
    await this.sendLimitRankActivityRankInfo(activityId);
  }

  async sendLimitRankActivityExchange(activityId: string, refId: string, count: number) {
    const reply = await SocketClient.it.send(CmdCode.LimitRankActivityExchange, { activityId, refId, count });
    const own = this.ownIn(activityId);
    const { exchangeInfo } = reply;
    // As with purchases, the old entry is removed first, so there is one entry per reward and
    // `getExchangeInfo` finds the current count.
    if (exchangeInfo)
      own.exchanges = [...own.exchanges.filter((info) => info.refId !== exchangeInfo.refId), exchangeInfo];
    showGains(reply.reward);
    this.sendNotification(CmdCode.LimitRankActivityExchange);
  }

  async sendLimitRankActivityReward(activityId: string) {
    const { reward } = await SocketClient.it.send(CmdCode.LimitRankActivityReward, { activityId });
    showGains(reward);
    // Loaded before the notification, so that listeners already read the new `alreadyReceived`
    // value from `getMyRankExtraInfo`.
    await this.sendLimitRankActivityRankInfo(activityId);
    this.sendNotification(CmdCode.LimitRankActivityReward);
  }

  async sendLimitRankActivityRankInfo(activityId: string) {
    const { rank, myRank } = await SocketClient.it.send(CmdCode.LimitRankActivityRankInfo, { activityId });
    // Leaves purchases and exchanges alone. If the reply has no `myRank`, the earlier one is
    // overwritten as well, so no outdated rank remains.
    Object.assign(this.ownIn(activityId), { rank, myRank });
    this.sendNotification(CmdCode.LimitRankActivityRankInfo);
  }
}

/**
 * The callers read the type with `?.`, so an item without a row doesn't stop the reward from being
 * shown.
 */
const rowOf = ({ itemRefId }: CmdItemVO) => ItemRefMgr.it.getItemRef(itemRefId);

/** Shows what the player got for using items: score, points, and sometimes other items. */
export function showUsed(reward: CmdItemVO[], score: number, points: number) {
  // For a score of 30 and 5 points, the text shows "+ 30" and "+ 5", each after its label.
  const text = `${Lang.p18}+ ${score},${Lang.p19}+ ${points}`;
  // With other items, the text goes along with the display of gains. Without them there is nothing
  // to list, so it appears as a plain tip.
  if (reward.length) showGains(reward, { text });
  else UIHelper.showTips(text);
}

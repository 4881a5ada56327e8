/**
 * State and requests of ranking contests (有奖冲榜): players compete for ranks, buy packs, and claim rewards at the end.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { NotifyName } from '../../core/defs/NotifyName';
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import type { PointerEvent } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDynamicGuildMemberRankRspMsg,
  CmdDynamicRankActivityBuyBC,
  CmdDynamicRankActivityRewardInfo,
} from '../../gen/proto/rankActivity_pb';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { RankProxy } from '../rank/RankProxy';
import { DyRankActivityVO } from './DyRankActivityVO';

/**
 * Both notifications carry just the id of the contest. The counts are stored before the
 * notification goes out, so a listener can look up the contest by this id and read current
 * numbers.
 */
declare global {
  interface NewsBodies {
    [CmdCode.DynamicRankActivityBuyInfo]: string;
    [CmdCode.DynamicRankActivityBuyBc]: string;
  }
}

/**
 * The fields that the reply to the player's own purchase and the server's broadcast have in
 * common, so that `onBought` can handle both.
 */
type Bought = Pick<CmdDynamicRankActivityBuyBC, 'activityId' | 'infos' | 'reward'>;

const { RankActivity } = CmdEnumActivityType;

export class DyRankActivityProxy extends ActivityStateProxy<DyRankActivityVO> {
  static override readonly NAME = 'DyRankActivityProxy';
  protected override readonly types = [RankActivity];

  static get re() {
    return registered(this);
  }

  // The keys of both maps are activity ids.
  private readonly _activityRankRewardMap = new Map<string, CmdDynamicRankActivityRewardInfo>();
  private readonly _rankInfos = new Map<string, CmdDynamicGuildMemberRankRspMsg>();
  /** Id of the contest that the player opened last. */
  private _lastOpenRankActivityId = '';

  /**
   * The rewarding event lists the activity types that it concerns. Reward data is loaded again
   * only if ranking contests are among them.
   */
  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.DynamicRankActivityBuyBc, this, this.onBought);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      if (types.includes(RankActivity)) this.sendDynamicRankActivityInfo();
    });
  }

  override clear() {
    super.clear();
    this._activityRankRewardMap.clear();
    this._rankInfos.clear();
    this._lastOpenRankActivityId = '';
  }

  protected override make(activityId: string) {
    return new DyRankActivityVO(activityId);
  }

  /**
   * Purchase counts come first, then guild scores. The contest is looked up after the first reply
   * because it may have left `activityMap` during the wait, and without it there is no `rankType`
   * to ask for.
   */
  protected override async request(activityId: string) {
    await this.sendRankActivityBuyInfo(activityId);
    const state = this.activityMap.get(activityId);
    if (state) await this.sendGuildMemberRank(activityId, state.rankType);
  }

  protected override onRemoved({ activityId, activityType }: DynamicActivityVO) {
    this.sendNotification(NotifyName.ActivityRemove, { activityId, activityType });
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- data of the ranking contests

  getDyRankActivityVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  /**
   * If several contests share a type, the one that entered the map first is returned.
   */
  getDyRankActivityVOByType(type: number) {
    return [...this.activityMap.values()].find((state) => state.type === type) ?? null;
  }

  /**
   * Null until `sendDynamicRankActivityInfo` has loaded an entry for this contest, which the
   * server lists once it is finished.
   */
  getActivityRankRewardInfo(activityId: string) {
    return this._activityRankRewardMap.get(activityId) ?? null;
  }

  /** Returns scores and ranks of all members of the player's guild. Only contests between guilds have them. */
  getInfo(activityId: string) {
    return this._rankInfos.get(activityId) ?? null;
  }

  /**
   * Counts visible contests only: if the observatory's contest is the sole one, the result is
   * false and the city button stays hidden.
   */
  hasDyRankActivity() {
    return [...this.activityMap.values()].some(({ isShow }) => isShow);
  }

  /**
   * The sort keys come from `DyRankActivityVO`: running contests first, then the server's order,
   * then the start time. Filtering a copy of the values leaves the map's own order alone.
   */
  getActivitySorted() {
    return CommonSortUtil.sortThreeKey([...this.activityMap.values()].filter(({ isShow }) => isShow));
  }

  /** Returns true if there is a reward for the player's rank. */
  isRank(state: DyRankActivityVO) {
    // A player without an entry on the leaderboard gets -1, which lies below any range of real
    // ranks. Both ends of a range count: rank 5 matches a row from 2 to 5.
    const rank = RankProxy.re.myRankVO(state.rankType)?.getRank() ?? -1;
    return state.getRankRewardList().some(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
  }

  // ---- requests

  async sendRankActivityBuyInfo(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.DynamicRankActivityBuyInfo, { activityId });
    // This reply replaces all stored counts, because `addGifts` clears them first. A purchase goes
    // through `updateGift` instead, which changes just the packs it names.
    this.activityMap.get(reply.activityId)?.addGifts(reply.infos);
    this.sendNotification(CmdCode.DynamicRankActivityBuyInfo, reply.activityId);
  }

  async sendGuildMemberRank(activityId: string, type: number) {
    const reply = await SocketClient.it.send(CmdCode.DynamicGuildMemberRank, { activityId, type });
    this._rankInfos.set(activityId, reply);
    this.sendNotification(CmdCode.DynamicGuildMemberRank, reply);
  }

  async sendRankActivityReward(activityId: string, _rankType: number, guildReward = false) {
    // If the server refuses the claim, this throws, so no gains are shown and the flags below keep
    // their values.
    const reply = await SocketClient.it.send(CmdCode.DynamicRankActivityReward, { activityId, guildReward });
    showGains(reply.reward);
    const info = this._activityRankRewardMap.get(reply.activityId);
    if (info) {
      if (guildReward) info.guildMemberReward = false;
      else info.alreadyReceived = true;
      // A contest can hold two rewards. After claiming the first while `guildMemberReward` is
      // still true, `canReceivedReward` stays true; claiming the guild reward as well then turns
      // it off.
      if (info.alreadyReceived && !info.guildMemberReward) info.canReceivedReward = false;
    }
    EventCenter.eventAll(CmdCode.DynamicRankActivityReward, reply.activityId);
  }

  async sendRankActivityBuy(activityId: string, refId: number, buyCount: number) {
    this.onBought(await SocketClient.it.send(CmdCode.DynamicRankActivityBuy, { activityId, refId, buyCount }));
  }

  /** Loads the finished contests. For each of them, the reply says if the player can still claim a reward. */
  async sendDynamicRankActivityInfo() {
    const { list } = await SocketClient.it.send(CmdCode.DynamicRankActivityInfo);
    // Clearing after the reply keeps the old entries readable during the request, and also if it
    // fails. Contests that the server no longer lists disappear here.
    this._activityRankRewardMap.clear();
    for (const info of list) this._activityRankRewardMap.set(info.activityId, info);
    this.sendNotification(CmdCode.DynamicRankActivityInfo);
  }

  /**
   * `infos` holds total counts, not increases, so handling the same purchase twice leaves the
   * counts right. They are updated before the notification, since listeners read them from the
   * contest.
   */
  private onBought({ activityId, infos, reward }: Bought) {
    this.activityMap.get(activityId)?.updateGift(infos);
    this.sendNotification(CmdCode.DynamicRankActivityBuyBc, activityId);
    showGains(reward);
  }

  // ---- links to the last opened contest

  updateLastOpenActivityId(activityId: string) {
    this._lastOpenRankActivityId = activityId;
  }

  getLastOpenActivityId() {
    return this._lastOpenRankActivityId;
  }

  /** Opens the shop of the contest that the player opened last. Returns false if there is none. */
  jumpLastRankActivityShop(click?: PointerEvent | null) {
    // The contest may have been removed since the player opened it. The caller in
    // `rankActivityEntry` takes false as the sign to open the diamond shop instead.
    const state = this.getDyRankActivityVO(this._lastOpenRankActivityId);
    if (!state) return false;
    // Without a click there is no target to bind, and the shop opens all the same.
    if (click) BeMgr.it.bindView('DyRankActivityShopView', BeTransVO.create(click.target));
    return ViewMgr.it.pushByName('DyRankActivityShopView', state);
  }

  /** Opens the screen with all ranking contests. */
  jumpLastRankActivityView(click?: PointerEvent | null) {
    // Index 0 is `DyRankActivityView2` while `rankHubPages()` has contests to show, and
    // `BigFourMain` otherwise.
    ViewMgr.it.pushFrom(click?.target, 'DyRankActivityNewView', TabArgs.create({ tabIndex: 0 }));
  }
}

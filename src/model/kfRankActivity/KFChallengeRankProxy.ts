/**
 * State and requests of cross-server contests between players (跨服冲榜): leaderboards, rewards, and packs for sale.
 * Most data is stored by `refId`, the id of the contest's leaderboard.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdKfRankActivityBaseInfoRspMsg,
  CmdKfRankActivityGiftChargeBC,
  CmdKfRankActivityInfo,
} from '../../gen/proto/kfRankActivity_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { LwLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel, CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { ChatProxy } from '../chat/ChatProxy';
import { showGains } from '../item/showGains';
import { forSale } from '../recharge/forSale';
import { type Contest, ContestProxy } from './ContestProxy';
import { isAwardTime, isInTiers, ofGroup, rowInUse, showStrategy } from './contestRules';
import { KFChallengeRankListVO } from './KFChallengeRankListVO';
import type { KfRankActivityConfigRef } from './kfRankActivityTables';

type Info = Pick<CmdKfRankActivityInfo, 'activityId' | 'refId' | 'rankReward' | 'serverRankReward' | 'top1'>;

const { kfRankActivity } = CmdEnumActivityType;

export class KFChallengeRankProxy extends ContestProxy {
  static override readonly NAME = 'KFChallengeRankProxy';
  /** Type of the leaderboard that ranks players. */
  static readonly KFTypePerson = 1;
  /** Type of the leaderboard that ranks servers. */
  static readonly KFTypeServer = 2;
  static readonly configRefName = 'kfRankActivityConfigRef';
  static readonly activityRefName = 'kfRankActivityRef';
  /** Event that is sent when the player taps a server on the leaderboard. Its argument is the server's entry. */
  static readonly KFEventClickServerName = 'KFEventClickServerName';
  /**
   * Leaderboard IDs of contests that another feature, such as the lucky draw, shows on its own screen. The list of
   * contests and the banners on the city screen leave these contests out.
   */
  static readonly KFLuckDrawRefIds: readonly number[] = [701, 702, 703, 801, 901, 1001];

  static get re() {
    return registered(this);
  }

  /** Ids of contests that another feature shows on its own screen. The list of contests leaves them out. */
  private readonly elsewhere = new Set<string>();
  // The keys of these maps are leaderboard ids.
  private readonly activityInfoList = new Map<number, Info>();
  private readonly rankInfoList = new Map<number, KFChallengeRankListVO>();
  private readonly packList = new Map<number, Map<number, number>>();

  override onRegister() {
    SocketClient.it.on(CmdCode.KfRankActivityGiftChargeBc, this, this.onCharged);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REWARDING, this, this.onRewarding);
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, this.onRemoved);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.KfRankActivityBaseInfo,
      fn: (reply: CmdKfRankActivityBaseInfoRspMsg) => {
        this.merge(reply);
        this.sendNotification(CmdCode.KfRankActivityBaseInfo);
      },
    };
  }

  override clear() {
    this.elsewhere.clear();
    this.activityInfoList.clear();
    this.rankInfoList.clear();
    this.packList.clear();
  }

  private onRewarding(...types: CmdEnumActivityType[]) {
    if (!types.includes(kfRankActivity)) return;
    // Loads the final ranks, because the rewards depend on them.
    for (const activity of DynamicActivityProxy.re.getActivityVOs(kfRankActivity)) {
      const refId = typeOf(activity);
      if (isAwardTime(activity) && this.rankInfoList.has(refId)) void this.send2202(activity.activityId, [refId]);
    }
    this.sendNotification(NotifyName.KFRewardRedPointRefresh);
  }

  /**
   * Deletes the data of a contest that is over. Otherwise the next contest with the same leaderboard would show old
   * data.
   */
  private onRemoved(activity: DynamicActivityVO) {
    const refId = typeOf(activity);
    if (activity.activityType === kfRankActivity) {
      for (const kept of [this.activityInfoList, this.rankInfoList, this.packList]) kept.delete(refId);
    }
    this.sendNotification(NotifyName.KFRewardRedPointRefresh);
  }

  // ---- requests

  async sendRankActivityInfo(activityId: string) {
    const { infos } = await SocketClient.it.send(CmdCode.KfRankActivityInfo, { activityId });
    for (const info of infos) this.activityInfoList.set(info.refId, info);
    EventCenter.eventAll(CmdCode.KfRankActivityInfo);
  }

  async sendActivityBaseInfo() {
    this.merge(await SocketClient.it.send(CmdCode.KfRankActivityBaseInfo));
    EventCenter.eventAll(CmdCode.KfRankActivityBaseInfo);
  }

  /** Stores which rewards the player has claimed. */
  private merge({ infos }: Pick<CmdKfRankActivityBaseInfoRspMsg, 'infos'>) {
    for (const { activityId, rankReward, serverRankReward } of infos) {
      const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
      if (!activity) continue;
      const refId = typeOf(activity);
      this.activityInfoList.set(refId, { activityId, refId, rankReward, serverRankReward });
    }
  }

  /** Requests leaderboards by their ids. */
  async send2202(activityId: string, refIds: readonly number[]) {
    const { rspInfo } = await SocketClient.it.send(CmdCode.KfRankActivityRankList, { activityId, refId: [...refIds] });
    for (const board of rspInfo) this.rankInfoList.set(board.refId, new KFChallengeRankListVO(board));
    EventCenter.eventAll(CmdCode.KfRankActivityRankList);
  }

  /** Requests the leaderboard of a contest. If the contest's settings name no leaderboard, logs a warning instead. */
  async sendBoardOf(activity: DynamicActivityVO) {
    const refId = typeOf(activity);
    if (refId) return this.send2202(activity.activityId, [refId]);
    if (!unranked.has(activity)) LwLog.warn(`the settings of the contest ${activity.activityId} name no leaderboard`);
    unranked.add(activity);
  }

  async sendRankActivityRankReward(activityId: string, type: number, refId: number) {
    const serverReward = type === KFChallengeRankProxy.KFTypeServer;
    const reply = await SocketClient.it.send(CmdCode.KfRankActivityRankReward, { activityId, refId, serverReward });
    const { refId: ranked } = reply;
    const unknown: Info = { activityId, refId: ranked, rankReward: false, serverRankReward: false };
    const info = this.activityInfoList.get(ranked) ?? unknown;
    info[serverReward ? 'serverRankReward' : 'rankReward'] = true;
    this.activityInfoList.set(ranked, info);
    showGains(reply.reward);
    EventCenter.eventAll(CmdCode.KfRankActivityRankReward);
  }

  async sendRankActivityGiftList(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.KfRankActivityGiftList, { activityId, refId });
    this.packList.set(reply.refId, new Map(reply.gifts.map(({ giftId, buyCount }) => [giftId, buyCount])));
    this.sendNotification(CmdCode.KfRankActivityGiftList);
  }

  async sendRankActivityGiftBuy(activityId: string, giftId: number, refId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.KfRankActivityGiftBuy, { activityId, giftId, count });
    this.countPack(refId, reply.giftId, count);
    showGains(reply.reward);
    this.sendNotification(CmdCode.KfRankActivityGiftBuy);
  }

  private onCharged({ activityId, giftId, reward }: CmdKfRankActivityGiftChargeBC) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    if (activity?.activityType === kfRankActivity) this.countPack(typeOf(activity), giftId, 1);
    showGains(reward);
    this.sendNotification(CmdCode.KfRankActivityGiftChargeBc, activityId);
  }

  private countPack(refId: number, giftId: number, count: number) {
    const bought = this.packList.get(refId);
    bought?.set(giftId, (bought.get(giftId) ?? 0) + count);
  }

  // ---- leaderboards and rewards

  getRankInfo(refId: number) {
    return this.rankInfoList.get(refId) ?? null;
  }

  getRankTop(refId: number) {
    return this.activityInfoList.get(refId)?.top1 ?? null;
  }

  /** Returns true unless the player has already claimed this reward. */
  canGetGift(refId: number, type: number) {
    const info = this.activityInfoList.get(refId);
    return !info?.[type === KFChallengeRankProxy.KFTypePerson ? 'rankReward' : 'serverRankReward'];
  }

  isInRank(refId: number, type: number, activity: Contest) {
    const isPerson = type === KFChallengeRankProxy.KFTypePerson;
    const board = this.getRankInfo(refId);
    const own = isPerson ? board?.selfPersonInfo : board?.selfServerInfo;
    return isInTiers(isPerson ? this.getRewardRef(activity) : this.getServerRewardRef(activity), own?.rank ?? 0);
  }

  isActivityHasPersonGift(activity: Contest, refId: number) {
    return this.canClaim(activity, refId, KFChallengeRankProxy.KFTypePerson);
  }

  isActivityHasServerGift(activity: Contest, refId: number) {
    return this.canClaim(activity, refId, KFChallengeRankProxy.KFTypeServer);
  }

  private canClaim(activity: Contest, refId: number, type: number) {
    return !!activity && this.isInRank(refId, type, activity) && isAwardTime(activity) && this.canGetGift(refId, type);
  }

  getPackBuyCount(refId: number, giftId: number) {
    return this.packList.get(refId)?.get(giftId) ?? 0;
  }

  // ---- data tables

  getConfigRef(activity: Contest) {
    return rowInUse(activity?.rows('kfRankActivityConfigRef') ?? []);
  }

  /** Returns the data row with the contest's name, texts and pictures. */
  getActivityRef(activity: Contest, _type?: number) {
    return activity?.rows('kfRankActivityRef')[0] ?? null;
  }

  getRewardRef(activity: Contest) {
    return ofGroup(activity?.rows('kfRankActivityRewardRef') ?? [], this.getConfigRef(activity)?.rewardGroup);
  }

  getServerRewardRef(activity: Contest) {
    const rows = activity?.rows('kfRankActivityServerRewardRef') ?? [];
    return ofGroup(rows, this.getConfigRef(activity)?.serverRewardGroup);
  }

  getGiftRef(activity: Contest) {
    return forSale(ofGroup(activity?.rows('kfRankActivityGiftRef') ?? [], this.getConfigRef(activity)?.giftGroup));
  }

  /**
   * Returns the current contest with this leaderboard. Also finds contests that are shown on the screen of another
   * activity instead of in the list of contests.
   */
  getDynamicActivityRank(refId: number) {
    const activities = DynamicActivityProxy.re.getActivityVOs(kfRankActivity);
    return activities.find((activity) => activity.isAction && typeOf(activity) === refId);
  }

  // ---- chat about a contest

  getChatMsg(activityId: string) {
    const chats = ChatProxy.re.getActivityChats(activityId, ChatChannel.kuaFuRankActivity);
    return chats.sort((a, b) => Number(a.sendTime - b.sendTime));
  }

  getLastChatMsg(activityId: string) {
    return this.getChatMsg(activityId).at(-1);
  }

  // ---- opening the contest's screens

  showGiftView(activityId: string, config: KfRankActivityConfigRef | undefined, tabIndex = 0) {
    ViewMgr.it.pushByName('KFChallengeRankGiftView', [activityId, config, tabIndex]);
  }

  showPackView(activityId: string, config: KfRankActivityConfigRef | undefined) {
    ViewMgr.it.pushByName('KFChallengeRankShopView', [activityId, config]);
  }

  showStrategyView(activity: Contest, type?: number) {
    showStrategy(this.getActivityRef(activity, type));
  }

  // ---- badge paths (see `RPPathMgr`)

  getRPPathListItem(activityId: string) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    // Some contests are shown on the screen of another activity, such as a prize draw. Their badges mustn't appear on
    // the buttons that lead to the list of contests.
    if (activity && KFChallengeRankProxy.KFLuckDrawRefIds.includes(typeOf(activity))) this.elsewhere.add(activityId);
    const isElsewhere = this.elsewhere.has(activityId);
    const { kfChallengeRank } = eFnId;
    const root = isElsewhere ? RPPathMgr.prePathSingle(kfChallengeRank) : RPPathMgr.prePath(kfChallengeRank);
    return RPPathMgr.p2(root, activityId);
  }

  getRPPathTabServer(activityId: string) {
    return RPPathMgr.p2(this.getRPPathGift(activityId), 'Server');
  }
}

/** Contests without a leaderboard. They are stored so that the warning about each of them is logged only once. */
const unranked = new WeakSet<DynamicActivityVO>();

/** Returns the id of the contest's leaderboard, 0 if its settings name none. */
const typeOf = (activity: DynamicActivityVO) => activity.rows('kfRankActivityConfigRef')[0]?.refId ?? 0;

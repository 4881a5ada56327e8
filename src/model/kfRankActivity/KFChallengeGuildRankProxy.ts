/** State and requests of cross-server contests between guilds (跨服冲榜): leaderboards, rewards, and packs for sale. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { longToNumber } from '../../core/util/longToNumber';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdKfGuildRankActivityInfoRspMsg,
  CmdKfGuildRankActivityRewardInfo,
} from '../../gen/proto/kfGuildRankActivity_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { CommonMyRankVO } from '../common/CommonMyRankVO';
import { CommonRankVO } from '../common/CommonRankVO';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { forSale } from '../recharge/forSale';
import { type Contest, ContestProxy } from './ContestProxy';
import { isAwardTime, isInTiers, ofGroup, rowInUse, showStrategy } from './contestRules';
import type { KfGuildRankActivityConfigRef } from './kfRankActivityTables';

const { kfGuildRankActivity } = CmdEnumActivityType;

export class KFChallengeGuildRankProxy extends ContestProxy {
  static override readonly NAME = 'KFChallengeGuildRankProxy';
  /** Type of the leaderboard that ranks guilds. */
  static readonly KFTypePerson = 1;
  /** Type of the leaderboard that ranks the members of the player's guild. */
  static readonly KFTypePlayer = 2;
  static readonly kfGuildRankActivityConfigRef = 'kfGuildRankActivityConfigRef';
  static readonly kfGuildRankActivityRef = 'kfGuildRankActivityRef';
  static readonly kfGuildRankActivityRewardRef = 'kfGuildRankActivityRewardRef';
  static readonly kfGuildRankActivityGiftRef = 'kfGuildRankActivityGiftRef';
  static readonly kfGuildRankActivityMemberRewardRef = 'kfGuildRankActivityMemberRewardRef';

  static get re() {
    return registered(this);
  }

  // The keys of these maps are activity ids. `_kfRanks` and `_myKfRankVO` rank guilds, `_ranks` and `_myRankVO` rank
  // the members of the player's guild.
  private readonly _kfRanks = new Map<string, CommonRankVO[]>();
  private readonly _ranks = new Map<string, CommonRankVO[]>();
  private readonly _myKfRankVO = new Map<string, CommonMyRankVO>();
  private readonly _myRankVO = new Map<string, CommonMyRankVO>();
  private readonly _serverIds = new Map<string, number[]>();
  private readonly _rewardInfo = new Map<string, CmdKfGuildRankActivityRewardInfo>();
  private readonly packList = new Map<string, Map<number, number>>();

  private get kept(): Map<string, unknown>[] {
    const { _kfRanks, _ranks, _myKfRankVO, _myRankVO, _serverIds, _rewardInfo, packList } = this;
    return [_kfRanks, _ranks, _myKfRankVO, _myRankVO, _serverIds, _rewardInfo, packList];
  }

  override onRegister() {
    const { ACTIVITY_REWARDING, ACTIVITY_REMOVE } = DynamicActivityNames;
    EventCenter.ED.on(ACTIVITY_REWARDING, this, (...types: CmdEnumActivityType[]) => {
      if (!types.includes(kfGuildRankActivity)) return;
      // Loads the final ranks, and the rewards that the player has already claimed.
      for (const activity of DynamicActivityProxy.re.getActivityVOs(kfGuildRankActivity)) {
        if (!isAwardTime(activity)) continue;
        void this.sendCmdKfGuildRankListReq(activity.activityId);
        void this.sendCmdKfGuildRankActivityInfoReq(activity.activityId);
      }
      this.sendNotification(NotifyName.KFRewardRedPointRefresh);
    });
    EventCenter.ED.on(ACTIVITY_REMOVE, this, ({ activityId }: DynamicActivityVO) => {
      for (const map of this.kept) map.delete(activityId);
      this.sendNotification(NotifyName.KFRewardRedPointRefresh);
    });
  }

  override getInitReqFns() {
    const fn = (reply: CmdKfGuildRankActivityInfoRspMsg) => this.takeInfos(reply);
    return { cmdCode: CmdCode.KfGuildRankActivityInfo, fn };
  }

  override clear() {
    for (const map of this.kept) map.clear();
  }

  // ---- requests

  async sendCmdKfGuildRankActivityInfoReq(activityId: string) {
    this.takeInfos(await SocketClient.it.send(CmdCode.KfGuildRankActivityInfo, { activityId }));
  }

  private takeInfos({ rewardInfo }: Pick<CmdKfGuildRankActivityInfoRspMsg, 'rewardInfo'>) {
    for (const info of rewardInfo) this._rewardInfo.set(info.activityId, info);
    EventCenter.eventAll(CmdCode.KfGuildRankActivityInfo);
  }

  async sendCmdKfGuildRankListReq(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.KfGuildRankActivityRankList, { activityId });
    const { KFTypePerson } = KFChallengeGuildRankProxy;
    this._kfRanks.set(
      activityId,
      reply.rankInfos.map((row, index) => new CommonRankVO(row, KFTypePerson, index)),
    );
    this._serverIds.set(activityId, reply.serverIds);
    if (reply.myRankInfo)
      this._myKfRankVO.set(activityId, new CommonMyRankVO().setCommonMyRankVO(reply.myRankInfo, KFTypePerson));
    this.sendNotification(CmdCode.KfGuildRankActivityRankList);
  }

  async sendCmdKfGuildMemberRankReq(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.KfGuildRankActivityGuildMemberRank, { activityId });
    const { KFTypePlayer } = KFChallengeGuildRankProxy;
    this._ranks.set(
      activityId,
      reply.rankInfos.map((row, index) => new CommonRankVO(row, KFTypePlayer, index)),
    );
    if (reply.myRankInfo) {
      const own = new CommonMyRankVO().setCommonMyRankVO(reply.myRankInfo, KFTypePlayer);
      own.historyMax = longToNumber(reply.historyMax) || own.historyMax;
      this._myRankVO.set(activityId, own);
    }
    this.sendNotification(CmdCode.KfGuildRankActivityGuildMemberRank);
  }

  /**
   * Claims the reward for the player's rank among the guild's members if `isSelfGuild` is true, otherwise the reward
   * for the guild's rank.
   */
  async sendCmdKfGuildRankActivityRankRewardReq(activityId: string, isSelfGuild: boolean) {
    const reply = await SocketClient.it.send(CmdCode.KfGuildRankActivityRankReward, { activityId, isSelfGuild });
    if (reply.rewardInfo) this._rewardInfo.set(reply.rewardInfo.activityId, reply.rewardInfo);
    showGains(reply.reward);
    this.sendNotification(CmdCode.KfGuildRankActivityRankReward);
  }

  async sendCmdKfGuildGiftListReq(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.KfGuildRankActivityGiftList, { activityId });
    this.packList.set(reply.activityId, new Map(reply.gifts.map(({ giftId, buyCount }) => [giftId, buyCount])));
    this.sendNotification(CmdCode.KfGuildRankActivityGiftList);
  }

  async sendCmdKfGuildGiftBuyReq(activityId: string, giftId: number) {
    const reply = await SocketClient.it.send(CmdCode.KfGuildRankActivityGiftBuy, { activityId, giftId });
    if (reply.gift) this.packList.get(reply.activityId)?.set(reply.gift.giftId, reply.gift.buyCount);
    showGains(reply.reward);
    this.sendNotification(CmdCode.KfGuildRankActivityGiftBuy);
  }

  // ---- leaderboards and rewards

  getKfRanks(activityId: string) {
    const ranks = this._kfRanks.get(activityId) ?? [];
    this._kfRanks.set(activityId, ranks);
    return ranks;
  }

  getRanks(activityId: string) {
    return this._ranks.get(activityId);
  }

  /** Returns the rank and score of the player's guild. */
  getCommonKfRankVO(activityId: string) {
    return this._myKfRankVO.get(activityId);
  }

  /** Returns the player's own rank and score among the members of their guild. */
  getCommonMyRankVO(activityId: string) {
    return this._myRankVO.get(activityId);
  }

  getServerIds(activityId: string) {
    return this._serverIds.get(activityId);
  }

  getRankTop(activityId: string) {
    return this.getKfRanks(activityId)[0]?.data ?? null;
  }

  /** Returns true unless the player has already claimed this reward. */
  canGetGift(activityId: string, type: number) {
    const info = this._rewardInfo.get(activityId);
    return !info?.[type === KFChallengeGuildRankProxy.KFTypePerson ? 'rankReward' : 'memberRankReward'];
  }

  /**
   * Returns true if there is a reward for the current rank. For the player's rank within the guild (`KFTypePlayer`),
   * there always is one. For the guild's rank, it depends on the data table.
   */
  isInRank(type: number, activity: Contest) {
    if (type === KFChallengeGuildRankProxy.KFTypePlayer) return true;
    const place = this.getCommonKfRankVO(activity?.activityId ?? '')?.getRank() ?? 0;
    return isInTiers(this.getRewardRef(activity), place);
  }

  /** Returns true if the player can claim the reward for their guild's rank. */
  isActivityHasServerGift(activity: Contest) {
    return this.canClaim(activity, KFChallengeGuildRankProxy.KFTypePerson);
  }

  /** Returns true if the player can claim the reward for their own rank among the guild's members. */
  isActivityHasPersonGift(activity: Contest) {
    return this.canClaim(activity, KFChallengeGuildRankProxy.KFTypePlayer);
  }

  /** Returns true if the player can claim the reward for a rank on this type of leaderboard. Only guild members can. */
  private canClaim(activity: Contest, type: number) {
    return (
      !!activity &&
      GlobalData.player.guildId > 0 &&
      this.isInRank(type, activity) &&
      isAwardTime(activity) &&
      this.canGetGift(activity.activityId, type)
    );
  }

  getPackBuyCount(activityId: string, giftId: number) {
    return this.packList.get(activityId)?.get(giftId) ?? 0;
  }

  // ---- data tables

  getConfigRef(activity: Contest) {
    return rowInUse(activity?.rows('kfGuildRankActivityConfigRef') ?? []);
  }

  /** Returns the data row with the contest's name, texts and pictures. */
  getActivityRef(activity: Contest) {
    return activity?.rows('kfGuildRankActivityRef')[0] ?? null;
  }

  getRewardRef(activity: Contest) {
    return ofGroup(activity?.rows('kfGuildRankActivityRewardRef') ?? [], this.getConfigRef(activity)?.rewardGroup);
  }

  getPlayerRewardRef(activity: Contest) {
    const rows = activity?.rows('kfGuildRankActivityMemberRewardRef') ?? [];
    return ofGroup(rows, this.getConfigRef(activity)?.serverRewardGroup);
  }

  getGiftRef(activity: Contest) {
    return forSale(ofGroup(activity?.rows('kfGuildRankActivityGiftRef') ?? [], this.getConfigRef(activity)?.giftGroup));
  }

  // ---- opening the contest's screens

  showGiftView(activityId: string, config: KfGuildRankActivityConfigRef | undefined, tabIndex = 0) {
    ViewMgr.it.pushByName('KFChallengeRankGiftGuildView', [activityId, config, tabIndex]);
  }

  showPackView(activityId: string, config: KfGuildRankActivityConfigRef | undefined) {
    ViewMgr.it.pushByName('KFChallengeRankGuildShopView', [activityId, config]);
  }

  showStrategyView(activity: Contest) {
    showStrategy(this.getActivityRef(activity));
  }

  // ---- badge paths (see `RPPathMgr`)

  getRPPathListItem(activityId: string) {
    return RPPathMgr.p2(RPPathMgr.prePath(eFnId.kfChallengeRank), `${activityId}guild`);
  }

  /** Returns the path that identifies the badge (red dot) for the reward that depends on the guild's rank. */
  getRPPathTabServer(activityId: string) {
    return RPPathMgr.p2(this.getRPPathGift(activityId), 'Guild');
  }
}

/** State and requests of the fashion competition (时装大赛): the player's outfit, votes for others, and leaderboards. */
import { VipLevelRefMgr } from '../../core/config/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '../../core/config/VipModuleChallengeCountRefMgr';
import { Second } from '../../core/defs/Constants';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { RPPath } from '../../core/defs/RPPath';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdFashionCompetitionFriendRankRspMsg,
  CmdFashionCompetitionInfoRspMsg,
  CmdFashionCompetitionLikeRspMsg,
  CmdFashionCompetitionQueryRspMsg,
  CmdFashionCompetitionRankQueryRspMsg,
} from '../../gen/proto/fashionCompetition_pb';
import type { CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { FashionCompetitionRefMgr } from './FashionCompetitionRefMgr';
import { FashionCompetitionRoundRefMgr } from './FashionCompetitionRoundRefMgr';

/**
 * Holds the latest competition state from the server and answers the questions that screens and
 * badges ask about it. Each request waits for its reply, stores what has to be kept, and then
 * broadcasts the reply under its command code, so listeners that call the getters already see the
 * new state. `info` is the shared centre: an info reply replaces it whole, while replies about
 * outfits, votes and rewards patch parts of it. Until the first info reply, and after `clear`, it
 * is null, and the getters fall back to 0, false or an empty list.
 */
declare global {
  interface NewsBodies {
    [CmdCode.FashionCompetitionInfo]: CmdFashionCompetitionInfoRspMsg;
    [CmdCode.FashionCompetitionQuery]: CmdFashionCompetitionQueryRspMsg;
    [CmdCode.FashionCompetitionLike]: CmdFashionCompetitionLikeRspMsg;
    [CmdCode.FashionCompetitionFriendRank]: CmdFashionCompetitionFriendRankRspMsg;
    [CmdCode.FashionCompetitionRankQuery]: CmdFashionCompetitionRankQueryRspMsg;
  }
}

export enum LikeType {
  /** Vote for one of two outfits. */
  Vote = 1,
  /** Vote for the outfit of a friend. */
  Friend = 2,
}

const [MONDAY, NEXT_PAIR] = [1, Second];

const mainPath = () => RPPathMgr.prePath(eFnId.FashionCompetition);

export class FashionCompetitionProxy extends BaseProxy {
  static override readonly NAME = 'FashionCompetitionProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Patched in place between info replies, so each patch first checks that it isn't null.
   */
  private info: CmdFashionCompetitionInfoRspMsg | null = null;
  /**
   * Derived from the round's data row, and recalculated only when an info reply arrives.
   */
  private isRunning = false;
  private friendRank: readonly CmdRankInfoVO[] = [];
  private hasPair = false;
  private showsJoin = true;
  private showsLike = true;

  override onRegister() {
    EventCenter.ED.on(CmdCode.HourRefreshBc, this, this.onHour);
    SocketClient.it.on(CmdCode.VipModuleChallengeCountBc, this, () => this.checkBadges());
    SocketClient.it.on(CmdCode.FashionCompetitionFriendLikeBc, this, () =>
      this.sendNotification(CmdCode.FashionCompetitionFriendLikeBc),
    );
  }

  /**
   * Names the same handler that later info requests use, so the first state also sets `isRunning`
   * and checks the badges.
   */
  override getInitReqFns() {
    return {
      cmdCode: CmdCode.FashionCompetitionInfo,
      fn: (reply: CmdFashionCompetitionInfoRspMsg) => this.postCmdFashionCompetitionInfo(reply),
    };
  }

  override clear() {
    this.info = null;
    this.isRunning = this.hasPair = false;
    this.friendRank = [];
    this.showsJoin = this.showsLike = true;
    // Without this, the request that a vote schedules could still go out after the state has been
    // reset.
    timer.clearAll(this);
  }

  /** Requests the new state at midnight, because the player can then vote for the same players again. */
  private onHour(hour: number) {
    // The reply's handler checks the badges itself. At other hours a local check is enough,
    // because answers such as `canToLikeOther` can change with the clock alone.
    if (hour === 0) this.sendCmdFashionCompetitionInfoReqMsg();
    else this.checkBadges();
  }

  /**
   * Looks the controller up on each call, so nothing happens while none is registered under this
   * name.
   */
  private checkBadges() {
    (
      badgeControllers.get('fashionCompetitionCtrl') as (RPBaseCtrl & { checkRedPoint(): void }) | undefined
    )?.checkRedPoint();
  }

  // ---- requests

  async sendCmdFashionCompetitionInfoReqMsg() {
    this.postCmdFashionCompetitionInfo(await SocketClient.it.send(CmdCode.FashionCompetitionInfo, {}));
  }

  /**
   * `info` and `isRunning` must both be set before the broadcast and the badge check, since
   * `isActivityTime` and `theme` read them. A round without a data row counts as not running, as
   * does a row whose `open` is 0.
   */
  postCmdFashionCompetitionInfo(reply: CmdFashionCompetitionInfoRspMsg) {
    this.info = reply;
    const round = FashionCompetitionRoundRefMgr.it.getFashionCompetitionRoundRefRefById(reply.round);
    this.isRunning = !!round && round.open > 0;
    EventCenter.eventAll(CmdCode.FashionCompetitionInfo, reply);
    this.checkBadges();
  }

  /** Submits an outfit to this week's competition. It replaces the player's earlier outfit, whose votes are lost. */
  async sendCmdFashionCompetitionDressReqMsg(clothes: readonly number[]) {
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionDress, { clothingRefId: [...clothes] });
    UIHelper.showTips(Lang.p326);
    // Replaces only the outfit part, so the round, the vote counts and the list of today's targets
    // stay as they were.
    if (this.info) this.info.baseInfo = reply.baseInfo;
    EventCenter.eventAll(CmdCode.FashionCompetitionDress, reply);
  }

  async sendCmdFashionCompetitionQueryReqMsg() {
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionQuery, {});
    // Both outfits must contain clothes. A reply with only one filled outfit counts as no pair.
    this.hasPair = reply.clothingRefId1.length > 0 && reply.clothingRefId2.length > 0;
    this.checkBadges();
    EventCenter.eventAll(CmdCode.FashionCompetitionQuery, reply);
  }

  /** Votes for an outfit. `target` is a friend's player ID, or the index of an outfit on the voting screen. */
  async sendCmdFashionCompetitionLikeReqMsg(type: LikeType, target: number) {
    // The server gets either an index or a player ID, never both, depending on the type of vote.
    const request = type === LikeType.Vote ? { type, targetIndex: target } : { type, targetId: target };
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionLike, request);
    if (this.info) {
      this.info.countInfo = reply.countInfo;
      // The ID comes from the reply because a vote between two outfits sends only an index.
      // `targetIsLike` searches this list, which grows here until the next info reply replaces it.
      this.info.dailyLikePlayers.push(reply.targetId);
    }
    EventCenter.eventAll(CmdCode.FashionCompetitionLike, reply);
    // A vote for a friend reloads the friends' leaderboard and leaves the current pair alone.
    if (reply.type !== LikeType.Vote) return this.sendCmdFashionCompetitionFriendRankReqMsg();
    this.checkBadges();
    // The next pair is requested one second later. The returned promise doesn't wait for that
    // request, and `hasPair` keeps its old value until the reply arrives.
    return timer.once(NEXT_PAIR, this, this.sendCmdFashionCompetitionQueryReqMsg);
  }

  async sendCmdFashionCompetitionLikeRewardReqMsg() {
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionLikeReward, {});
    // Takes over the server's total after the claim. It has to be stored before the badge check,
    // because `canTakeLikeReward` compares this number.
    if (this.info?.countInfo) this.info.countInfo.totalLikeCount = reply.totalLikeCount;
    this.checkBadges();
    showGains(reply.reward);
    EventCenter.eventAll(CmdCode.FashionCompetitionLikeReward, reply);
  }

  /**
   * The leaderboard isn't stored here; it reaches listeners only through the broadcast.
   */
  async sendCmdFashionCompetitionRankQueryReqMsg(round: number) {
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionRankQuery, { round });
    EventCenter.eventAll(CmdCode.FashionCompetitionRankQuery, reply);
  }

  async sendCmdFashionCompetitionFriendRankReqMsg() {
    const reply = await SocketClient.it.send(CmdCode.FashionCompetitionFriendRank, {});
    this.friendRank = reply.rank;
    EventCenter.eventAll(CmdCode.FashionCompetitionFriendRank, reply);
  }

  // ---- this week's theme and the player's outfit

  getFcInfo() {
    // Returns the live object rather than a copy, so a caller that changes it changes the state of
    // this proxy.
    return this.info;
  }

  /** Theme of this week, with the styles and labels that players should choose. */
  get theme() {
    return FashionCompetitionRoundRefMgr.it.getFashionCompetitionRoundRefRefById(this.info?.round ?? 0);
  }

  getFcDressClothes(): number[] {
    // Returns a fresh array, so callers can add or remove clothes without touching the stored
    // outfit.
    return [...(this.info?.baseInfo?.clothingRefId ?? [])];
  }

  isJoinActivity() {
    return this.getFcDressClothes().length > 0;
  }

  isActivityTime() {
    return OpenMgr.checkOpenId(eFnId.FashionCompetition) && this.isRunning;
  }

  // ---- votes for other players

  /** Returns whether voting has begun this week. If it hasn't, `tips` tells the player when it begins. */
  canToLikeOther(): { can: boolean; tips: string } {
    const opens = this.votingOpens();
    if (TimerUtils.serverTime >= opens) return { can: true, tips: '' };
    return { can: false, tips: StringUtil.format(Lang.fc20, TimerUtils.format(opens, 'hh:mm')) };
  }

  /**
   * Returns when voting begins this week. In the server's first week, this depends on the day on which the server
   * opened.
   */
  private votingOpens() {
    // Both settings are in seconds and are multiplied by `Second` to match server time. With
    // `likeTime` 36000, voting normally begins on Monday at 10:00. If the server opened this
    // Wednesday and `likeTime2` is 43200, it begins on Wednesday at 12:00.
    const { likeTime, likeTime2 } = FashionCompetitionRefMgr.it.getFashionCompetitionRef();
    const opened = longToNumber(GlobalData.player.vo.openServerTime);
    const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime);
    const isFirstWeek = TimerUtils.formatTimeWeekly(opened) === monday;
    // A server that opened on a Monday follows the regular rule even in its first week.
    if (isFirstWeek && TimerUtils.getNowTimeWeek(opened) !== MONDAY)
      return TimerUtils.zeroPoint(opened) + likeTime2 * Second;
    return monday + likeTime * Second;
  }

  canTakeLikeReward() {
    const { likeRewardCount } = FashionCompetitionRefMgr.it.getFashionCompetitionRef();
    // Reaching the threshold is enough: with `likeRewardCount` 10, a total of 9 gives false and 10
    // gives true. Without `info` the result is false whatever the threshold.
    return !!this.info && (this.info.countInfo?.totalLikeCount ?? 0) >= likeRewardCount;
  }

  getHasTreasure() {
    return this.canTakeLikeReward();
  }

  /**
   * Read from the item counts, not from `info`, so replies to votes don't change it here.
   */
  private get likeCount() {
    return ItemUtils.getResItemNum(eItem.FASHION_COMPETITION_LIKE_COUNT);
  }

  hasLikeCount() {
    return this.likeCount > 0;
  }

  isMaxLikeCount() {
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(
      GlobalData.player.vipLevel,
      eItem.FASHION_COMPETITION_LIKE_COUNT,
    );
    // The limit depends on the VIP level. If the table has no row for that level, the count is
    // never treated as full.
    return !!row && this.likeCount >= row.restoreLimit;
  }

  /** Returns true if the server's last reply contained two outfits to vote for. */
  getHasClothes() {
    return this.hasPair;
  }

  // ---- votes for friends

  getFriendLikeCount() {
    // Adds the ordinary and the VIP votes, because `getFriendLikeLimit` also combines both
    // allowances. For example, 5 ordinary and 2 VIP votes give 7, which is still below a limit of
    // 5 + 3.
    const { friendLikeCount = 0, friendVipLikeCount = 0 } = this.info?.countInfo ?? {};
    return friendLikeCount + friendVipLikeCount;
  }

  getFriendLikeLimit() {
    const { friendLikeLimit } = FashionCompetitionRefMgr.it.getFashionCompetitionRef();
    const level = VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel);
    return friendLikeLimit + (level?.fashionCompetitionLikeLimit ?? 0);
  }

  canLikeFriend() {
    return this.getFriendLikeCount() < this.getFriendLikeLimit();
  }

  getFriendRank() {
    return this.friendRank;
  }

  targetIsLike(playerId: number) {
    return !!this.info?.dailyLikePlayers.includes(playerId);
  }

  // ---- badges on buttons; a tap hides them until the next login

  get loginRpJoinShow() {
    return this.showsJoin;
  }

  set loginRpJoinShow(shown: boolean) {
    // Setting the same value again skips the badge check.
    if (this.showsJoin === shown) return;
    this.showsJoin = shown;
    this.checkBadges();
  }

  get loginRpLikeShow() {
    return this.showsLike;
  }

  set loginRpLikeShow(shown: boolean) {
    if (this.showsLike === shown) return;
    this.showsLike = shown;
    this.checkBadges();
  }

  readonly getFcMainRpPath = mainPath;
  readonly getFcJoinBtnRpPath = () => RPPathMgr.p2(mainPath(), RPPath.FC_JOIN_BTN);
  readonly getFcToLikeBtnRpPath = () => RPPathMgr.p2(mainPath(), RPPath.FC_TO_LIKE_BTN);
  readonly getFcLikeFriendRpPath = () => RPPathMgr.p2(mainPath(), RPPath.FC_TAKE_FRIEND);
  /**
   * This path and the reward path lie below the voting button's path, while the other buttons sit
   * directly below the main path. Being arrow functions, they keep `this` when passed around as
   * callbacks.
   */
  readonly getFcTakeLikeCanRpPath = () => RPPathMgr.p2(this.getFcToLikeBtnRpPath(), RPPath.FC_TO_LIKE_BTN_CAN);
  readonly getFcTakeLikeRewardBtnRpPath = () => RPPathMgr.p2(this.getFcToLikeBtnRpPath(), RPPath.FC_TAKE_REWARD);
}

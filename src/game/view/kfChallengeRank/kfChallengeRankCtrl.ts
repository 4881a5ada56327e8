/**
 * Badges of cross-server contests (跨服冲榜). Shown while the player can claim a reward for reaching a certain score, or
 * for the rank of the player, their server or their guild.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KFChallengeGuildRankProxy } from '../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';
import { RankStageRewardProxy } from '../../../model/rankActivity/RankStageRewardProxy';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Keeps the badges of contests between players and between guilds in step with the loaded data.
 * `follows` ties messages and events to methods of the controller. Those under `throttle` lead to
 * `ContestFn.onCheck`, which goes through the milestones and then both kinds of rank rewards,
 * while replies about rank rewards run just the matching check. A milestone check can itself
 * request data, whose arrival leads to another check. At the end of a contest, its badges are
 * hidden by id.
 */
const { kfRankActivity, kfGuildRankActivity } = CmdEnumActivityType;
const { kfChallengeRank } = eFnId;

/**
 * Both proxies offer the same methods for milestones and badge paths, so the shared code below
 * takes either of them.
 */
type Paths = KFChallengeRankProxy | KFChallengeGuildRankProxy;

const listed = (kind: CmdEnumActivityType) => DynamicActivityProxy.re.getActivityVOs(kind);
/**
 * Falls back to 0 if the contest has no such row.
 */
const rankedIn = (activity: DynamicActivityVO) => activity.rows('kfRankActivityConfigRef')[0]?.refId ?? 0;

class ContestFn extends RPBaseFn<KfChallengeRankCtrl> {
  /** Ids of contests whose ranks and claimed milestones are being loaded. */
  private readonly asked = new Set<string>();

  protected override onCheck() {
    for (const activity of listed(kfRankActivity)) {
      const { re } = KFChallengeRankProxy;
      const refId = rankedIn(activity);
      const board = re.getRankInfo(refId);
      // Tells two cases apart: without a loaded leaderboard the score stays null, while a player
      // who isn't on a loaded one has 0.
      const score = board && (board.selfPersonInfo?.value ?? 0);
      this.checkStages(activity, re, score, () => re.send2202(activity.activityId, [refId]));
    }
    for (const activity of listed(kfGuildRankActivity)) {
      const { re } = KFChallengeGuildRankProxy;
      // A missing rank counts as 0 here, so for guild contests the check never stops for lack of a
      // score.
      const score = re.getCommonMyRankVO(activity.activityId)?.myScore() ?? 0;
      this.checkStages(activity, re, score, () => re.sendCmdKfGuildMemberRankReq(activity.activityId));
    }
    this.owner.checkReward();
    this.owner.checkGuildReward();
    return true;
  }

  /** Shows a badge while the player can claim a reward for a milestone. If data is missing, loads it first. */
  private checkStages(activity: DynamicActivityVO, paths: Paths, score: number | null, fetch: () => Promise<unknown>) {
    const { activityId } = activity;
    const stages = paths.getRankStageRef(activity);
    if (!stages) return;
    const claimed = RankStageRewardProxy.re.getIds(activityId);
    // Loads the missing data. When the replies arrive, the badge is checked again.
    if (!claimed) return void this.fetch(activityId, fetch);
    // An unknown score says nothing about the milestones, so the badge stays as it is.
    if (score === null) return;
    // One reached and unclaimed milestone is enough. With a score of 500, milestones at 200 and
    // 500, and the first one claimed, the second turns the badge on, because equality counts as
    // reached.
    const isOn = stages.some(({ refId, process }) => !claimed.includes(refId) && process <= score);
    this.owner.toggle(isOn, paths.getRPPathRankStage(activityId));
    // Sent after each completed check, even if the badge hasn't changed.
    EventCenter.ED.event(NotifyName.RankStage);
  }

  private async fetch(activityId: string, fetchBoard: () => Promise<unknown>) {
    // Checks can come again before the replies do. Without this, each of them would send the same
    // two requests.
    if (this.asked.has(activityId)) return;
    this.asked.add(activityId);
    try {
      // The leaderboard comes first because `checkStages` takes loaded ids of claimed milestones
      // as the sign that nothing has to be fetched. In the opposite order, a failed second request
      // would leave the score missing with no new attempt from there.
      await fetchBoard();
      await RankStageRewardProxy.re.sendRankStageInfo(activityId);
    } catch {
      // If a request has failed, the next check of the badge sends it again.
    } finally {
      // Runs after success and failure alike, as an id left in the set would block later requests
      // for this contest.
      this.asked.delete(activityId);
    }
  }
}

class KfChallengeRankCtrl extends RPBaseCtrl {
  /**
   * The keys are names of methods in this class, and the lists say what triggers them. Renaming a
   * method means renaming its key too.
   */
  override readonly follows: Follows<KfChallengeRankCtrl> = {
    throttle: ['RankStageInfo', 'RankStageReward', 'RankStageAllReward', 'DynamicRankActivityBc'],
    checkReward: ['KfRankActivityRankList', 'KfRankActivityRankReward'],
    checkGuildReward: [
      ...(['KfGuildRankActivityRankReward', 'KfGuildRankActivityInfo', 'KfGuildRankActivityRankList'] as const),
      ...(['GuildInfo', 'GuildExit'] as const),
    ],
    throttleInit: ['KFRewardRedPointRefresh'],
    removeKfChallengeRp: [activityEnd(kfRankActivity)],
    removeKfGuildChallengeRp: [activityEnd(kfGuildRankActivity)],
  };
  private readonly fn = new ContestFn(this, kfChallengeRank);

  override init() {
    this.throttleInit();
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(kfChallengeRank, () => {});
    wishes.uiSwitch?.set(kfChallengeRank, (isOpen: boolean) => this.fn.checkByUI(isOpen));
    return wishes;
  }

  throttleInit() {
    // Does nothing while the feature isn't in use, both at the start and on a later refresh.
    if (this.isUse(kfChallengeRank)) this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  /**
   * Passes the state on in both directions, so the same method turns a badge on and, once the
   * reward is claimed, off again.
   */
  checkReward() {
    const { re } = KFChallengeRankProxy;
    for (const activity of listed(kfRankActivity)) {
      const refId = rankedIn(activity);
      this.toggle(re.isActivityHasPersonGift(activity, refId), re.getRPPathTabPerson(activity.activityId));
      this.toggle(re.isActivityHasServerGift(activity, refId), re.getRPPathTabServer(activity.activityId));
    }
  }

  checkGuildReward() {
    const { re } = KFChallengeGuildRankProxy;
    for (const activity of listed(kfGuildRankActivity)) {
      this.toggle(re.isActivityHasPersonGift(activity), re.getRPPathTabPerson(activity.activityId));
      this.toggle(re.isActivityHasServerGift(activity), re.getRPPathTabServer(activity.activityId));
    }
  }

  removeKfChallengeRp(activityId: string) {
    this.removeAll(activityId, KFChallengeRankProxy.re);
  }

  removeKfGuildChallengeRp(activityId: string) {
    this.removeAll(activityId, KFChallengeGuildRankProxy.re);
  }

  /**
   * Needs nothing but the id, so it also works if the contest is no longer in the list of
   * activities.
   */
  private removeAll(activityId: string, paths: Paths) {
    RPMgr.hide(paths.getRPPathTabPerson(activityId));
    RPMgr.hide(paths.getRPPathTabServer(activityId));
    RPMgr.hide(paths.getRPPathRankStage(activityId));
  }
}

export const kfChallengeRankCtrl = new KfChallengeRankCtrl();

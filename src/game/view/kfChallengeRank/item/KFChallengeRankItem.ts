/**
 * List entry for a cross-server contest (跨服冲榜): shows the leader, the rank of the player or their guild, and the time
 * left.
 */
import { Second } from '../../../../core/defs/Constants';
import { DynamicActivityState } from '../../../../core/defs/DynamicActivityState';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyRankActivityItemUI } from '../../../../gen/ui/ui/rankActivity/item/DyRankActivityItemUI';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../../model/activity/DynamicActivityVO';
import { CommonRankVO, type RankEntry } from '../../../../model/common/CommonRankVO';
import { KFChallengeGuildRankProxy } from '../../../../model/kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../../../../model/kfRankActivity/KFChallengeRankProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { placeText } from '../../common/showRank';
import { scoreName } from '../contestScore';

/**
 * Draws one contest, for guilds or for players, and keeps its time left up to date. `setData`
 * stores the contest and fills the entry; the activity type decides which proxy the name, the
 * ranks and the leader come from. A loop started in the constructor calls `showTime` each second
 * until the time is up, and then a notification tells the rest of the game.
 */
const { kfGuildRankActivity } = CmdEnumActivityType;

export class KFChallengeRankItem extends DyRankActivityItemUI {
  override $varName = 'KFChallengeRankItem';
  private activity: DynamicActivityVO | null = null;

  constructor() {
    super();
    // Starts before the entry has a contest, so `showTime` returns early until `setData` has run.
    timer.loop(Second, this, this.showTime);
  }

  setData(activity: DynamicActivityVO) {
    // Must come first: `isGuild` reads this field, and the row, the proxy, the own rank and the
    // leader all depend on it.
    this.activity = activity;
    const row = this.isGuild
      ? KFChallengeGuildRankProxy.re.getActivityRef(activity)
      : KFChallengeRankProxy.re.getActivityRef(activity);
    this.imgBg.skin = row?.resources ? PathUtil.getChallengeRankBgUrl(row.resources) : '';
    const name = scoreName(row);
    const { rank, score } = this.own(activity);
    this.lbOwnRank.text = `${Lang.p599}:${rank}`;
    this.lbOwnScore.text = `${name}:${MathUtil.activityBrief(score)}`;
    this.showTime();
    this.showLeader(name, activity);
    // The path depends on the contest, so the binding is renewed whenever the entry gets its data.
    RPMgr.rebind(this, this.proxy.getRPPathListItem(activity.activityId), null, { right: 4, top: -2 });
  }

  private get isGuild() {
    return this.activity?.activityType === kfGuildRankActivity;
  }

  private get proxy() {
    return this.isGuild ? KFChallengeGuildRankProxy.re : KFChallengeRankProxy.re;
  }

  /**
   * Gives both kinds of contest the same shape. Guild entries bring their own text for the rank,
   * while a player's number goes through `placeText`. Without an entry the score is 0.
   */
  private own(activity: DynamicActivityVO): { rank: string; score: number } {
    if (this.isGuild) {
      const own = KFChallengeGuildRankProxy.re.getCommonKfRankVO(activity.activityId);
      return { rank: own?.getRankDesc() ?? Lang.p174, score: own?.myScore() ?? 0 };
    }
    // A player's leaderboard is found by the id of the config row, or 0 if the contest has none.
    const refId = activity.rows('kfRankActivityConfigRef')[0]?.refId ?? 0;
    const own = KFChallengeRankProxy.re.getRankInfo(refId)?.selfPersonInfo;
    return { rank: placeText(own?.getRank()), score: own?.value ?? 0 };
  }

  private showLeader(name: string, activity: DynamicActivityVO) {
    // For players the leader is looked up by the contest's type, not by the config id that `own`
    // uses, so the two ids must not be mixed up.
    const leader: RankEntry | null = this.isGuild
      ? KFChallengeGuildRankProxy.re.getRankTop(activity.activityId)
      : KFChallengeRankProxy.re.getRankTop(activity.rows('kfRankActivityRef')[0]?.type ?? 0);
    this.boxLeader.visible = !!leader;
    // The box is hidden by now, so the face and texts of an earlier leader can stay in it.
    if (!leader) return;
    this.face.setPlayer(new CommonRankVO(leader));
    this.lbName.text = leader.playerName ?? '';
    this.lbScore.text = `${name}:${StringUtil.brief(leader.playerScore ?? 0)}`;
  }

  private showTime() {
    if (!this.activity) return;
    const { state, tag, leftTime } = DynamicActivityProxy.re.getActivityState(this.activity);
    // The two pictures exclude each other: one for the phase with rewards, the other for all
    // remaining states.
    this.imgReward.visible = state === DynamicActivityState.rewarding;
    this.imgRunning.visible = !this.imgReward.visible;
    this.lbTag.text = tag;
    this.lbTime.text = TimerUtils.leftTime4(leftTime, `d${Lang.p71} hh:mm:ss`);
    // Goes on only when no time is left. Stopping the loop first keeps the notification from being
    // sent again every second.
    if (leftTime) return;
    timer.clear(this, this.showTime);
    AppFacade.it.sendNotification(NotifyName.ChallengeRank);
  }
}

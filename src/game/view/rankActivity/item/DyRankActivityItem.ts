/** List entry for a ranking contest (有奖冲榜): its leader, the player's own rank, and the time left. */
import { Day, Second } from '../../../../core/defs/Constants';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { RPMgr } from '../../../../framework/RPMgr';
import { DyRankActivityItemUI } from '../../../../gen/ui/ui/rankActivity/item/DyRankActivityItemUI';
import { RankProxy } from '../../../../model/rank/RankProxy';
import type { DyRankActivityVO } from '../../../../model/rankActivity/DyRankActivityVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { dyRankActivityCtrl } from '../dyRankActivityCtrl';
import { ownScore, scoreOf, valueName } from '../rankScore';

/** Identifies this list entry in the log message that appears if the leading guild's emblem is missing. */
const LEADER = 3;

/**
 * After `setData` has filled the entry, only its clock is refreshed, once a second. When no time
 * is left, the loop stops and a notification goes out, so that listeners can react.
 */
export class DyRankActivityItem extends DyRankActivityItemUI {
  override $varName = 'DyRankActivityItem';
  private state!: DyRankActivityVO;

  setData(state: DyRankActivityVO) {
    // Must come first: the methods below read the contest from this field.
    this.state = state;
    this.imgBg.skin = PathUtil.getChallengeRankBgUrl(state.activityRef?.resources ?? '');
    this.showLeader();
    this.showOwn();
    RPMgr.rebind(this, dyRankActivityCtrl.getRPPathListItem(state.activityId), null, { right: 4, top: -2 });
    // If the time is already over, no loop starts here, and no notification follows.
    if (this.showTime() > 0) timer.loop(Second, this, this.count);
  }

  private showLeader() {
    const { activityRef, rankType, isGuild } = this.state;
    // The list of ranks can be missing or empty. Both leave `leader` undefined, which hides the
    // box.
    const [leader] = RankProxy.re.getRanks(rankType) ?? [];
    this.boxLeader.visible = !!leader;
    if (!leader) return;
    if (isGuild) this.face.setGuild(leader.data.badgeRefId ?? 0, LEADER);
    else this.face.setPlayer(leader);
    this.lbName.text = leader.getNickname();
    this.lbScore.text = `${valueName(activityRef)}:${scoreOf(leader)}`;
  }

  private showOwn() {
    const own = RankProxy.re.myRankVO(this.state.rankType);
    // A player without an entry gets the fallback text, and a score of 0 below.
    this.lbOwnRank.text = `${Lang.p599}:${own?.getRankDesc() ?? Lang.p174}`;
    this.lbOwnScore.text = ownScore(this.state.activityRef, own?.myScore() ?? 0);
  }

  /** Shows the time until the contest ends, then until its rewards expire. Returns this time in milliseconds. */
  private showTime() {
    // Without `info`, both times are 0, so the contest counts as over.
    const { endTime = 0, awardEndTime = 0 } = this.state.info ?? {};
    const now = TimerUtils.serverTime;
    const isRunning = now < endTime;
    // One hour after the end, with rewards that expire three hours after the end, two hours are
    // left and `imgReward` is visible.
    const left = (isRunning ? endTime : awardEndTime) - now;
    this.imgReward.visible = !isRunning && left > 0;
    this.imgRunning.visible = !this.imgReward.visible;
    const pattern = left > 0 && left <= Day ? 'hh:mm:ss' : `d${Lang.p156} hh:mm:ss`;
    this.lbTime.text = TimerUtils.leftTime(Math.max(0, left), pattern);
    const phase = isRunning ? Lang.p180 : Lang.t7;
    this.lbTag.text = left > 0 ? phase : Lang.p181;
    return left;
  }

  private count() {
    // The change from contest time to reward time needs no new loop, as `showTime` switches to
    // `awardEndTime` by itself. The loop ends when that has passed too.
    if (this.showTime() > 0) return;
    timer.clear(this, this.count);
    AppFacade.it.sendNotification(NotifyName.ChallengeRank);
  }
}

/** Screen of one ranking contest (有奖冲榜) between players or guilds of the same server. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { MathUtil } from '../../../core/util/MathUtil';
import type { PointerEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { RankProxy } from '../../../model/rank/RankProxy';
import { DyRankActivityNewVO } from '../../../model/rankActivity/DyRankActivityNewVO';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import type { DyRankActivityVO } from '../../../model/rankActivity/DyRankActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { ContestDetailView, type OwnPlace } from './ContestDetailView';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import { ownScore, valueName } from './rankScore';
import { openStrategy } from './strategy';

/**
 * Connects the shared contest screen to one contest, whose state arrives as the screen's argument.
 * onInitUI stores the state, prepares the buttons and calls build, which draws the screen once and
 * requests the leaderboard. When the reply is announced under the code from boardNews, the base
 * class draws again. The getters read the state and the proxies at each use, so new data appears
 * without being copied here.
 */
declare global {
  interface ScreenArgs {
    DyRankActivityDetailDialog: readonly [state?: DyRankActivityVO | null];
  }
}

/** Vertical position of the milestones' button, in layout pixels. In guild contests, another button is above it. */
const STAGE_BUTTON = { guild: 457, player: 356 };

/**
 * Data that the server adds to the player's own rank. If players compete for power, `dyExtInfo` is the highest power
 * that this player ever had.
 */
interface Besides {
  dyExtInfo?: string;
  guildName?: string;
  presidentName?: string;
  badgeRefId?: number;
}

export class DyRankActivityDetailDialog extends ContestDetailView {
  static override readonly NAME = 'DyRankActivityDetailDialog';
  static override readonly fnId = eFnId.dyRankActivity;

  /**
   * Stays unset if the screen was opened without a state, although its type doesn't say so.
   * onClose and fetch check for that case.
   */
  private state!: DyRankActivityVO;

  override getActivityType() {
    return CmdEnumActivityType.RankActivity;
  }

  override getActivityId() {
    // Reads the argument instead of `state`, so it also works before onInitUI has stored the
    // state.
    return this.getArgs<'DyRankActivityDetailDialog'>()?.[0]?.activityId ?? '';
  }

  override onInitUI() {
    const [state] = this.getArgs<'DyRankActivityDetailDialog'>() ?? [];
    if (!state) {
      this.destroy();
      // Everything below reads from the state, so the method has to stop here after closing the
      // screen.
      return;
    }
    // Has to come before build, which draws at once through getters that depend on this field.
    this.state = state;
    DyRankActivityProxy.re.updateLastOpenActivityId(state.activityId);
    const { view } = this;
    view.btnMember.visible = state.isGuild;
    view.btnStage.y = state.isGuild ? STAGE_BUTTON.guild : STAGE_BUTTON.player;
    view.btnStage.visible = !!state.getRankStageRef();
    view.btnWay.visible = view.btnGift.visible = state.isShow;
    view.btnHelp.visible = state.activityRef.systemDesc !== 0;
    this.bindButtons();
    RPMgr.setNode(view.btnReward, dyRankActivityCtrl.getRPPathReward(state));
    RPMgr.setNode(view.btnStage, dyRankActivityCtrl.getRPPathRankStage(state.activityId));
    this.build(state.activityRef.name);
  }

  override onClose() {
    super.onClose();
    if (!this.state) return;
    // Requests the leaders of all contests again, because the player may return to a screen that lists them.
    new DyRankActivityNewVO().setDyRankActivityVO();
  }

  // ---- leaderboard

  protected fetch() {
    const { state } = this;
    // The base class also calls this method when the screen becomes visible again, which doesn't
    // guarantee a state.
    if (!state) return;
    RankProxy.re.send2203(state.rankType);
    // A pack counts only while the contest is running and only if some are left: a free pack with
    // `left` at 0 gives no badge. When the contest ends, the base class calls fetch again,
    // `isGoing` is then false, and the badge disappears.
    const hasFreePack = state.isGoing && state.getGifts().some((pack) => pack.isFree() && pack.left > 0);
    this.markPacks(hasFreePack);
  }

  /**
   * The base class calls this while it initializes its `reactions` field, before the fields of
   * this class exist. It must therefore not depend on `state`.
   */
  protected boardNews() {
    return CmdCode.RankInfo;
  }

  protected get isGuild() {
    return this.state.isGuild;
  }

  protected get ranks() {
    // Until the board has loaded, the empty array makes the base class hide the podium.
    return RankProxy.re.getRanks(this.state.rankType) ?? [];
  }

  protected get valueName() {
    return valueName(this.state.activityRef);
  }

  /**
   * Before the own rank is known, this gives rank -1, a score made from 0, and no player, so the
   * base class hides the portrait. An absent `dyExtInfo` is passed on without conversion, because
   * Number would turn it into NaN. An absent emblem becomes 0, which hides the emblem in guild
   * contests.
   */
  protected get own(): OwnPlace {
    const own = RankProxy.re.myRankVO(this.state.rankType);
    const { dyExtInfo, guildName, presidentName, badgeRefId } = own?.getExtraInfo<Besides>() ?? {};
    return {
      rank: own?.getRank() ?? -1,
      score: ownScore(this.state.activityRef, own?.myScore() ?? 0),
      most: dyExtInfo && MathUtil.brief(Number(dyExtInfo)),
      player: own,
      guild: { name: guildName ?? '', president: presidentName ?? '', badgeRefId: badgeRefId ?? 0 },
    };
  }

  // ---- taps

  private bindButtons() {
    const { view } = this;
    this.on(view.btnHelp, () => UIHelper.showSysDescView(this.state.activityRef.systemDesc));
    this.on(view.btnWay, () => openStrategy(this.state.activityRef));
    this.on(view.btnMember, this.openMembers);
    this.on(view.btnReward, (event) => this.open('DyRankActivityRewardView', [this.state], event));
    this.on(view.btnStage, this.openStages);
    // The shop takes the state itself as its argument, while the reward screen above expects it
    // inside an array.
    this.on(view.btnGift, (event) => this.open('DyRankActivityShopView', this.state, event));
  }

  private openMembers(event: PointerEvent) {
    const { rankType, activityRef, activityId } = this.state;
    // An id of 0 or less means that the player has no guild, so there are no members to list and a
    // message appears instead.
    if (GlobalData.player.guildId <= 0) return UIHelper.showTips(Lang.p176);
    this.open('ChallengeRankEasyDialog', [rankType, activityRef, activityId], event);
  }

  private openStages(event: PointerEvent) {
    const { info, isGuild, activityId, rankType } = this.state;
    // Guild contests take the score from the contest's loaded info, the others from the player's
    // own rank. If it hasn't loaded, the milestones open with a score of 0.
    const score = isGuild
      ? Number(DyRankActivityProxy.re.getInfo(activityId)?.score ?? 0)
      : (RankProxy.re.myRankVO(rankType)?.myScore() ?? 0);
    const stages = this.state.getRankStageRef();
    // Without the contest's info or its milestones, the tap does nothing.
    if (info && stages) this.open('KFChallengeRankStageRewardView', [info, stages, score], event);
  }
}

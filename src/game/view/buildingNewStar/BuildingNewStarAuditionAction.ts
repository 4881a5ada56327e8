/**
 * Screen where the player acts in this week's theatre play: reads story scenes, passes outfit contests, and claims
 * rewards for the total score.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { NodeEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdClothingBattleInfo } from '../../../gen/proto/clothing_pb';
import { BuildingNewStarAuditionActionUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionActionUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { closeWithDialogs } from '../../../mg/view/common/closeWithActivity';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewRankRefMgr } from '../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { BuildingStarNewTimeRefMgr, PLAY } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { BuildingNewStarAuditionActionItem } from './item/BuildingNewStarAuditionActionItem';
import { dressUp } from './performStage';
import { posterOf } from './posterOf';
import { starPaths } from './starPaths';

/**
 * Fills the screen when it opens and again after each server reply about the play. The play is
 * read from the proxy each time; the screen itself remembers only the season and whether the end
 * has been announced. Claiming sends a request, and its reply redraws the button. A contest takes
 * two steps: the server's reply redraws the screen, then a notification of the same name shows the
 * result and, if the play is over, the dialog about its end.
 */
export class BuildingNewStarAuditionAction extends BaseMediator<BuildingNewStarAuditionActionUI> {
  static override readonly NAME = 'BuildingNewStarAuditionAction';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarAuditionActionUI;

  /** True if the dialog about the end of the play has been shown, or if the play was over before this screen opened. */
  private hasEnded = false;
  /**
   * Season in which the screen was opened, compared with the current one whenever the server
   * announces new information.
   */
  private season = 0;

  /**
   * Looks the play up at each use, so replies take effect without a copy to update. It can be
   * missing, which is why its users check it first.
   */
  private get play() {
    return BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
  }

  override onInitUI() {
    const { view } = this;
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    const script = main.getCurBuildingStarNewStyleRef();
    this.season = main.getSeason();
    // Must be set before the first reply arrives, because `celebrateEnd` relies on it to show the
    // dialog only once.
    this.hasEnded = this.play?.end ?? false;
    view.imgPoster.skin = posterOf(script);
    view.lbScript.text = script ? TextFormatUtil.format(Lang.m257, script.scriptName) : '';
    view.btnReward.on(NodeEvent.Tap, this, this.claim);
    opens(view.btnPreview, 'BuildingStarScoreRewardDialog');
    RPMgr.setNode(view.btnReward, starPaths.scoreReward());
    countDown(view.lbTime, BuildingStarNewTimeRefMgr.it.windowOf(PLAY).end, Lang.p181);
    this.draw();
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    ...onAny(
      [
        CmdCode.BuildingStarNewPlayInfo,
        CmdCode.BuildingStarNewPlayStart,
        CmdCode.BuildingStarNewPlayProcess,
        CmdCode.BuildingStarNewPlayScoreReward,
      ],
      () => {
        this.draw();
        this.celebrateEnd();
      },
    ),
    // Only redraws the screen: the dialog about the end of the play must wait until the stage's result has been shown.
    [CmdCode.BuildingStarNewPlayBattle]: () => this.draw(),
    [NotifyName.BuildingStarNewPlayBattle]: (result) => {
      this.tellResult(result);
      this.celebrateEnd();
    },
    [CmdCode.BuildingStarNewInfoBc]: () => this.closeWithSeason(),
  };

  /** Closes the screen when a new season begins, because the player has no role in the new play yet. */
  private closeWithSeason() {
    // The same message also comes within a season, and then the screen stays open.
    if (BuildingStarNewProxy.re.getBuildingNewStarMainVO().getSeason() === this.season) return;
    UIHelper.showTips(Lang.p510);
    closeWithDialogs(this);
  }

  /**
   * A result without stars counts as a failure and offers another attempt with a new outfit. If
   * the current stage isn't in the list, confirming does nothing.
   */
  private tellResult(verdict: CmdClothingBattleInfo) {
    if (verdict.star) return DialogViewManager.ins().push('BuildingStarPlaySuccess', verdict);
    const stage = this.play?.getCurPlayList().find(({ stageId }) => stageId === this.play?.curStage);
    const again = () => stage && dressUp(stage);
    return UIHelper.showConfirmView('台下有些冷清……换一身再登台吗？', again, null, null, null, '再试一次', '先歇一歇');
  }

  private celebrateEnd() {
    const { play } = this;
    if (!play?.end || this.hasEnded) return;
    // Set before the dialog opens, so that later replies about the finished play don't open it
    // again.
    this.hasEnded = true;
    DialogViewManager.ins().push('BuildingNewStarPlayEndDialog', play);
  }

  // ---- score and rewards of the play

  private get goal() {
    // The reward that belongs to the current total score, or undefined while there is no play.
    return this.play?.getPlayStageRewardRefByScore(this.play.getTotalScore());
  }

  private draw() {
    const { view, play, goal } = this;
    if (!play) return;
    const total = play.getTotalScore();
    view.lbRole.text = BuildingStarNewRankRefMgr.it.getDifficultyRef(play.difficulty)?.name ?? Lang.x183;
    view.lbScore.text = String(total);
    view.lbGoal.text = String(goal?.score ?? 0);
    // The button is active only if a goal exists, its reward is unclaimed and its score is
    // reached. For a goal of 500, a total of 480 leaves it gray, while exactly 500 is enough.
    view.btnReward.gray = !goal || play.isAlready(goal.refId) || goal.score > total;
    GameUtil.setList(view.list, play.getCurPlayList(), BuildingNewStarAuditionActionItem);
  }

  private claim() {
    const { goal } = this;
    // Uses the button's colour as the rule, so `draw` alone decides what can be claimed.
    if (!goal || this.view.btnReward.gray) return UIHelper.showTips('继续演出，提高总得分');
    void BuildingStarNewProxy.re.sendBuildingStarNewPlayScoreReward(goal.refId);
  }
}

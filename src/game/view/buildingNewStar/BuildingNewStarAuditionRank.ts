/**
 * Leaderboard of the star tower's auditions, for this season and the previous one. A player's rank decides their role
 * in the season's theatre play.
 */
import { SystemDescRefMgr } from '../../../core/config/SystemDescRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent, Tween } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingNewStarAuditionRankUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionRankUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewRankRefMgr } from '../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { AUDITION, BuildingStarNewTimeRefMgr } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { countDown } from '../common/countDown';
import { placeText } from '../common/showRank';
import { BuildingNewStarAuditionRankItem, type HeatPlace } from './item/BuildingNewStarAuditionRankItem';
import { posterOf } from './posterOf';
import { starPaths } from './starPaths';

/**
 * Shows the ranking of one of two seasons in a shared list, together with the player's own result.
 * `tab` is the shared state: it is an index into `seasons`, and `draw` turns it into a season
 * number whenever it reads ranks from the proxy. Opening draws what the proxy already holds and
 * then requests fresh ranks, whose replies lead back to `draw`. The two constants below must keep
 * the order of `seasons`.
 */
const [THIS, LAST] = [0, 1];
const FADE = 300;

export class BuildingNewStarAuditionRank extends BaseMediator<BuildingNewStarAuditionRankUI> {
  static override readonly NAME = 'BuildingNewStarAuditionRank';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarAuditionRankUI;

  /**
   * Starts at a value that matches no tab. Otherwise the first `choose(THIS)` would return early
   * as a repeated choice, and nothing would be drawn.
   */
  private tab = -1;

  /** Numbers of the seasons, in the order of the tabs. */
  private get seasons() {
    const season = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getSeason();
    // Season 5 gives [5, 4]. Season 1 gives [1, 0], and a number of 0 or less means that there is
    // no previous season.
    return [season, season - 1];
  }

  override onInitUI() {
    const { view } = this;
    opens(view.btnAward, 'BuildingNewStarRankRewardView');
    view.btnThis.on(NodeEvent.Tap, this, () => this.choose(THIS));
    view.btnLast.on(NodeEvent.Tap, this, () => this.choose(LAST));
    view.txtRules.html = SystemDescRefMgr.it.getSystemDescRefById(eSysType.BuildingNewRank)?.desc ?? '';
    RPMgr.setNode(view.btnAward, starPaths.rankReward());
    this.choose(THIS);
    this.showSeason();
  }

  private showSeason() {
    const { btnLast, imgPoster, lbTime } = this.view;
    const { re } = BuildingStarNewProxy;
    const [season, last] = this.seasons;
    // The gray button keeps its tap handler, and `choose` answers the tap with a tip.
    btnLast.gray = last <= 0;
    imgPoster.skin = posterOf(re.getBuildingNewStarMainVO().getCurBuildingStarNewStyleRef());
    countDown(lbTime, BuildingStarNewTimeRefMgr.it.windowOf(AUDITION).end, Lang.p181);
    void re.sendBuildingStarNewHeatRankInfo(season);
    // The previous season is requested separately, and only if there was one.
    if (last > 0) void re.sendBuildingStarNewHeatRankInfo(last);
  }

  override onClose() {
    super.onClose();
    // Stops a fade that is still running, so it does not go on changing the list of a closed
    // screen.
    Tween.clearAll(this.view.list);
  }

  protected override readonly reactions: Reactions = {
    ...drawsAt([CmdCode.BuildingStarNewHeatRankInfo], () => this.draw()),
    // When the season number moves on, the chosen tab stays but stands for another season. With
    // the last tab open, a change from season 5 to 6 moves the list from season 4 to season 5.
    [CmdCode.BuildingStarNewInfoBc]: () => {
      this.showSeason();
      this.draw();
    },
  };

  private choose(tab: number) {
    if (tab === this.tab) return;
    // Only the last tab can be refused, so the current one opens whatever its season number is.
    // The check comes before `tab` changes, which leaves the old choice and its list in place.
    if (this.seasons[tab] <= 0 && tab === LAST) {
      UIHelper.showTips(Lang.fc22);
      return;
    }
    const { btnThis, btnLast, list } = this.view;
    this.tab = tab;
    btnThis.selected = tab === THIS;
    btnLast.selected = tab === LAST;
    this.draw();
    // Ends the fade of an earlier switch first, so that two fades do not work on the same alpha
    // after quick taps.
    Tween.clearAll(list);
    list.alpha = 0;
    Tween.to(list, { alpha: 1 }, FADE);
  }

  private draw() {
    const { list, lbOwnRank, lbOwnName, viewOwnRole, lbOwnHeat } = this.view;
    const { re } = BuildingStarNewProxy;
    const season = this.seasons[this.tab];
    // Builds one row for each rank, whether taken or not. With three ranks and nobody in second
    // place, the rows are a player, `{ rank: 2 }` and a player.
    const places = Array.from(
      { length: BuildingStarNewRankRefMgr.it.getRankTotalNum() },
      (_, index): HeatPlace => re.getCmdBuildingStarNewRankPlayer(index + 1, season) ?? { rank: index + 1 },
    );
    GameUtil.setList(list, places, BuildingNewStarAuditionRankItem);
    // A player without an entry for this season gets rank 0, no name and a score of 0.
    const { rank = 0, playerName = '', difficulty = 0, score = 0 } = re.getMyRank(season) ?? {};
    lbOwnRank.text = placeText(rank);
    lbOwnName.text = playerName;
    viewOwnRole.setData(difficulty, Lang.m250);
    lbOwnHeat.text = String(score);
  }
}

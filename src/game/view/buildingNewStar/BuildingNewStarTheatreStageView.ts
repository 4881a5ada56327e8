/** Theatre screen: shows the player who won the leading role in a past play. */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdBuildingStarNewTopHistory } from '../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarTheatreStageViewUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarTheatreStageViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewTimeRefMgr } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { plainServerName } from '../../../model/kfRankActivity/serverName';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { weekOf } from './weekOf';

/**
 * Requests the history of past plays and shows one of them, starting with the last entry of the
 * reply. The list is kept in plays, which also feeds the dialog of past plays. That dialog sends
 * back an index into the same list, so the order must not change between the two. Both ways end in
 * show, which fills the title and time and leaves the player's figure to showStar.
 */
export class BuildingNewStarTheatreStageView extends BaseMediator<BuildingNewStarTheatreStageViewUI> {
  static override readonly NAME = 'BuildingNewStarTheatreStageView';
  static override readonly fnId = eFnId.BuildingStar;
  override readonly layout = BuildingNewStarTheatreStageViewUI;

  private plays: readonly CmdBuildingStarNewTopHistory[] = [];
  private shown = -1;

  override onInitUI() {
    const { boxPage, boxPrevious } = this.view;
    boxPage.visible = false;
    // The list is passed as a function because plays is still empty at this point. It is read
    // later, when the dialog is opened.
    opens(boxPrevious, 'BuildingNewStarTheatrePast', () => this.plays);
    void BuildingStarNewProxy.re.sendBuildingStarNewRankTopHistory();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.BuildingStarNewRankTopHistory]: (plays) => {
      this.plays = plays;
      // An empty history gives index -1, so show finds no play and falls back to the current
      // script.
      this.show(this.plays.length - 1);
    },
    [NotifyName.BuildingStarNewTheatrePast]: (index) => {
      // Choosing the play already on screen does nothing, which spares rebuilding the figure.
      if (index !== this.shown) this.show(index);
    },
  };

  private show(index: number) {
    const { view } = this;
    const play = this.plays[index];
    this.shown = index;
    view.boxPage.visible = true;
    view.boxPrevious.visible = this.plays.length > 0;
    if (play) {
      view.lbTitle1.text = TextFormatUtil.format(Lang.m257, play.playName);
      view.lbTime.text = weekOf(play);
    } else {
      const script = BuildingStarNewProxy.re.getBuildingNewStarMainVO().getCurBuildingStarNewStyleRef();
      view.lbTitle1.text = TextFormatUtil.format(Lang.m257, script?.scriptName ?? '');
      view.lbTime.text = BuildingStarNewTimeRefMgr.it.getActivityTime();
    }
    this.showStar(play);
  }

  private showStar(play: CmdBuildingStarNewTopHistory | undefined) {
    const { boxPage, boxName, boxAvatar, imgShadow, lbTip, lbName, lbServer } = this.view;
    const top = play?.top;
    boxName.visible = !!top;
    imgShadow.visible = !top;
    // There are three cases: a play with a top player needs no tip, a play without one gets m56,
    // and no play at all gets m256.
    lbTip.text = top ? '' : play ? Lang.m56 : Lang.m256;
    // This must come before the early return below. Otherwise the figure of the previous play
    // would remain when the new one has no top player.
    boxAvatar.destroyChildren();
    this.setFemaleBg(top?.clothingRefId ?? [], this.view.getChildIndex(boxPage));
    if (!top) return;
    lbName.text = top.playerName;
    lbServer.text = plainServerName(top.serverId);
    DressHelper.putModelWithClothes(boxAvatar, top.clothingRefId);
  }
}

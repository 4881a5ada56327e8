/** Pop-up after the star tower's weekly auditions: shows which players have won the roles of the theatre play. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { TextFormatUtil } from '../../../core/util/TextFormatUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingNewStarAuditionPumpDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionPumpDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { BuildingStarNewRankRefMgr } from '../../../model/buildingStar/BuildingStarNewRankRefMgr';
import { BuildingStarNewTimeRefMgr } from '../../../model/buildingStar/BuildingStarNewTimeRefMgr';
import { plainServerName } from '../../../model/kfRankActivity/serverName';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingNewStarPumpItem } from './item/BuildingNewStarPumpItem';

/**
 * Lists the ranked players who hold a role and puts the winner of first place on a stand. The
 * names come from ranks that the proxy already holds, but the winner's clothes do not: `showFirst`
 * requests them, and the reaction to that reply dresses the stand. Tapping the rank button swaps
 * this dialog for the full leaderboard.
 */
export class BuildingNewStarAuditionPumpDialog extends BaseMediator<BuildingNewStarAuditionPumpDialogUI> {
  static override readonly NAME = 'BuildingNewStarAuditionPumpDialog';
  override readonly layout = BuildingNewStarAuditionPumpDialogUI;

  override onInitUI() {
    const { view } = this;
    const { re } = BuildingStarNewProxy;
    const script = re.getBuildingNewStarMainVO().getCurBuildingStarNewStyleRef();
    const most = BuildingStarNewRankRefMgr.it.getRankTotalNum();
    // Drops empty entries and ranks beyond the last one that counts. If `most` is 20, rank 20
    // stays in the list and rank 21 is left out.
    const players = re.getCmdBuildingStarNewRankPlayers().filter((player) => player && player.rank <= most);
    view.lbScript.text = TextFormatUtil.format(Lang.m257, script?.scriptName ?? '');
    view.lbDate.text = BuildingStarNewTimeRefMgr.it.getActivityTime();
    view.btnRank.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // The leaderboard is opened from the tapped button while this dialog still exists, and only
      // then does the dialog close.
      ViewMgr.it.pushFrom(event.target, 'BuildingNewStarAuditionRank');
      this.destroy();
    });
    GameUtil.setList(view.list, players, BuildingNewStarPumpItem);
    this.showFirst();
  }

  /**
   * Switches between two states: with a winner, the name box is visible; without one, the shadow
   * and the tip take its place.
   */
  private showFirst() {
    const { boxName, viewRole, imgShadow, lbTip, lbName, lbServer, stand } = this.view;
    const first = BuildingStarNewProxy.re.getCmdBuildingStarNewRankPlayer(1);
    boxName.visible = !!first;
    imgShadow.visible = lbTip.visible = !first;
    viewRole.setData(first?.difficulty ?? 0);
    // The stand is emptied before the request, so it shows no earlier look while the reply is on
    // its way or when nobody holds first place.
    stand.clear();
    if (!first) return;
    lbName.text = first.playerName;
    lbServer.text = plainServerName(first.serverId);
    // The reply is not awaited here. It arrives in `reactions`, which sets the look.
    void BuildingStarNewProxy.re.sendBuildingStarNewViewRankPlayer(first.playerId);
  }

  protected override readonly reactions: Reactions = {
    // A reply without a player leaves the stand as `showFirst` left it, which is empty.
    [CmdCode.BuildingStarNewViewRankPlayer]: (target) => {
      if (target) this.view.stand.setLook(target.clothingRefIds);
    },
  };

  /**
   * After the player closes this dialog, no activity pop-ups open for the rest of the day. If a logout closes the
   * dialog, pop-ups can still open.
   */
  override onClose() {
    super.onClose();
    if (GlobalData.isPlayer) DynamicActivityProxy.re.setActivityPumpSelect(String(TimerUtils.serverTime));
  }
}

/** Dialog that tells the player that somebody has overtaken them on the leaderboard of the star tower's auditions. */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { BuildingNewStarAuditionExceedDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarAuditionExceedDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

export class BuildingNewStarAuditionExceedDialog extends BaseMediator<BuildingNewStarAuditionExceedDialogUI> {
  static override readonly NAME = 'BuildingNewStarAuditionExceedDialog';
  override readonly layout = BuildingNewStarAuditionExceedDialogUI;

  override onInitUI() {
    const { btnLater, btnGo } = this.view;
    btnLater.on(NodeEvent.Tap, this, this.destroy);
    btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      ViewMgr.it.pushFrom(event.target, 'BuildingNewStarAuditionView');
      this.destroy();
    });
    this.draw();
  }

  /** Shows the player's new rank, which loads after the dialog has opened. */
  protected override readonly reactions: Reactions = drawsAt([CmdCode.BuildingStarNewHeatRankInfo], () => this.draw());

  private draw() {
    const rank = BuildingStarNewProxy.re.getMyRank()?.rank ?? 0;
    const place = rank > 0 ? `如今您排在第<font color="#b23a22">${rank}</font>名。` : '您暂时没有了名次。';
    this.view.txtNews.html = `有新星的海选热度超过了您！<br>${place}<br>再去比试一场吗？`;
  }
}

/** Dialog that lists the player's outfit duels of this season, the latest first. */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { BuildingNewStarReportDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingNewStarReportDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingNewStarReporItem } from './item/BuildingNewStarReporItem';

/**
 * Requests the battle reports when it opens and fills the list only when the reply arrives through
 * the reactions. Nothing is kept in the dialog itself, so another reply simply sets the list
 * again.
 */
export class BuildingNewStarReportDialog extends BaseMediator<BuildingNewStarReportDialogUI> {
  static override readonly NAME = 'BuildingNewStarReportDialog';
  override readonly layout = BuildingNewStarReportDialogUI;

  override onInitUI() {
    void BuildingStarNewProxy.re.sendBuildingStarNewBattleReport();
  }

  protected override readonly reactions: Reactions = {
    // The rows keep the order in which the reports arrive here, as nothing sorts them. An empty
    // array still sets the list, and the tip then appears with it.
    [CmdCode.BuildingStarNewBattleReport]: (reports) => {
      GameUtil.setList(this.view.list, reports, BuildingNewStarReporItem);
      EmptyTip.checkTip(!reports.length, '本期还没有比试过，去海选里会一会新星吧', this.view.list);
    },
  };
}

/** Dialog that lists the rewards for the player's total score in this week's theatre play. */
import { GameUtil } from '../../../core/util/GameUtil';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { BuildingStarScoreRewardDialogUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarScoreRewardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarNewScoreRewardRefMgr } from '../../../model/buildingStar/BuildingStarNewScoreRewardRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { BuildingStarScoreRewardItem } from './item/BuildingStarScoreRewardItem';

/**
 * Lists the score rewards from the reference table, one row for each entry. Opening the dialog and
 * the reply to a reward claim both lead to draw, which sets the whole list again.
 */
export class BuildingStarScoreRewardDialog extends BaseMediator<BuildingStarScoreRewardDialogUI> {
  static override readonly NAME = 'BuildingStarScoreRewardDialog';
  override readonly layout = BuildingStarScoreRewardDialogUI;

  override onInitUI() {
    this.draw();
  }

  /**
   * The claim reply carries nothing that is used here. Setting the list again gives each row the
   * chance to show its new state.
   */
  protected override readonly reactions: Reactions = drawsAt([CmdCode.BuildingStarNewPlayScoreReward], () =>
    this.draw(),
  );

  private draw() {
    GameUtil.setList(this.view.list, BuildingStarNewScoreRewardRefMgr.it.getRefs(), BuildingStarScoreRewardItem);
  }
}

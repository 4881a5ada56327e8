/** Dialog after a stage of the theatre play, if the player's clothes have won at least one star in it. */
import { longToNumber } from '../../../core/util/longToNumber';
import { NodeEvent } from '../../../engine';
import type { CmdClothingBattleInfo } from '../../../gen/proto/clothing_pb';
import { BuildingStarPlaySuccessUI } from '../../../gen/ui/ui/buildingNewStar/BuildingStarPlaySuccessUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BuildingStarNewProxy } from '../../../model/buildingStar/BuildingStarNewProxy';
import { showStars } from './showStars';

/**
 * Shows the result of one stage next to the running total of the play. The stars and the stage
 * score come from the screen argument, while the total is read from the play object in the shared
 * star tower model.
 */
declare global {
  interface ScreenArgs {
    BuildingStarPlaySuccess: Pick<CmdClothingBattleInfo, 'star' | 'scoreInfo'>;
  }
}

export class BuildingStarPlaySuccess extends BaseMediator<BuildingStarPlaySuccessUI> {
  static override readonly NAME = 'BuildingStarPlaySuccess';
  override readonly layout = BuildingStarPlaySuccessUI;

  override onInitUI() {
    const { view } = this;
    const { star, scoreInfo } = this.getArgs<'BuildingStarPlaySuccess'>();
    view.btnOK.on(NodeEvent.Tap, this, this.destroy);
    showStars([view.imgStar1, view.imgStar2, view.imgStar3], star);
    // The stage score is the sum of its parts: 1200, 800 and 500 give 2500. Each part is converted
    // first so that numbers are added, and an empty list gives 0.
    view.lbScore.text = String(scoreInfo.reduce((sum, { score }) => sum + longToNumber(score), 0));
    view.lbTotal.text = String(BuildingStarNewProxy.re.getBuildingStarNewPlayVO()?.getTotalScore() ?? 0);
  }
}

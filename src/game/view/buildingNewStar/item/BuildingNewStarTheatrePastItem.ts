/** List entry for a past theatre play, with its dates. */
import type { CmdBuildingStarNewTopHistory } from '../../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarTheatrePastItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarTheatrePastItemUI';
import { weekOf } from '../weekOf';

/**
 * Shows the play's name and leaves the dates to `weekOf`, which joins the formatted opening and
 * closing times with a hyphen into one line of text.
 */
export class BuildingNewStarTheatrePastItem extends BuildingNewStarTheatrePastItemUI {
  override $varName = 'BuildingNewStarTheatrePastItem';

  setData(play: CmdBuildingStarNewTopHistory) {
    this.lbName.text = play.playName;
    this.lbTime.text = weekOf(play);
  }
}

/** Shows one of the two players in the result of an outfit duel, with rank and scores. */
import type { CmdBuildingStarNewSide } from '../../../../gen/proto/buildingStarNew_pb';
import { BuildingNewStarSideItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarSideItemUI';
import { placeText } from '../../common/showRank';

/**
 * Copies one side of a duel result into the portrait and labels. The caller tells the two sides
 * apart through the optional mark and text colour.
 */
export class BuildingNewStarSideItem extends BuildingNewStarSideItemUI {
  override $varName = 'BuildingNewStarSideItem';

  setData(side: CmdBuildingStarNewSide, mark = '', color = '#fff3d6') {
    this.head.setData(side.playerPersonality);
    this.imgMark.skin = mark;
    this.lbName.text = side.playerName;
    this.lbRank.text = placeText(side.rank);
    this.lbTotal.text = String(side.totalScore);
    this.lbClothing.text = String(side.clothingScore);
    // The value is in hundredths of a percent, so 850 shows as +8.5%.
    this.lbBonus.text = `+${side.partnerPercent / 100}%`;
    // Set on each call, so a reused item can't keep the colour of an earlier side.
    for (const label of [this.lbName, this.lbRank, this.lbTotal, this.lbClothing, this.lbBonus]) label.color = color;
  }
}

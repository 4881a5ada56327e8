/** Small tag with the name of a personality that a talent (staff member) can have. */
import { BuildingNewStarCharacterSubUI } from '../../../../gen/ui/ui/buildingNewStar/sub/BuildingNewStarCharacterSubUI';
import { TalentLabelRefMgr } from '../../../../model/talent/config/TalentLabelRefMgr';

/**
 * Looks up the personality's row and takes the background, name and both text colours from it. An
 * unknown ID hides the tag, and a later call with a known one shows it again.
 */
export class BuildingNewStarCharacterSub extends BuildingNewStarCharacterSubUI {
  override $varName = 'BuildingNewStarCharacterSub';

  setData(labelId: number) {
    const row = TalentLabelRefMgr.it.getTalentLabelRefById(labelId);
    this.visible = !!row;
    if (!row) return;
    this.imgBg.skin = `ui/buildingNewStar/${row.labelBg}.png`;
    this.lbName.text = row.labelName;
    this.lbName.color = row.labelColor;
    this.lbName.strokeColor = row.strokeColor;
  }

  /**
   * Despite its name, this sets a state: it turns the tag grey or restores its colours.
   */
  isDisabled(isUnwanted: boolean) {
    this.gray = isUnwanted;
  }
}

/**
 * Slot for one of the player's partners in the star tower's auditions. Partners are talents (staff members) who add to
 * the score.
 */
import { Lang } from '../../../../core/text/Lang';
import { BuildingNewStarBackstagePlayerItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarBackstagePlayerItemUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { emptySlot, fillSlot } from './partnerSlot';

const NAME = '#51d144';

export class BuildingNewStarBackstagePlayerItem extends BuildingNewStarBackstagePlayerItemUI {
  override $varName = 'BuildingNewStarBackstagePlayerItem';

  /** Shows a talent (staff member), or an empty slot if `talentRefId` is -1. */
  setData(talentRefId: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    this.viewStar.visible = !!talent;
    if (!talent) return emptySlot(this, Lang.la110);
    this.viewStar.setData(talent.star);
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return fillSlot(this, talentRefId, NAME, main.getOtherSingleTalentInfoAdd(talentRefId, talent.star));
  }
}

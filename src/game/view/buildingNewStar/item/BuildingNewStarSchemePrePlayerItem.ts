/**
 * Shows one of the talents (staff members) whom another player has chosen as partners for the star tower's auditions.
 * Partners add to the score.
 */
import { Lang } from '../../../../core/text/Lang';
import { BuildingNewStarSchemePrePlayerItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarSchemePrePlayerItemUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { emptySlot, fillSlot } from './partnerSlot';

const NAME = '#fff3d6';

export class BuildingNewStarSchemePrePlayerItem extends BuildingNewStarSchemePrePlayerItemUI {
  override $varName = 'BuildingNewStarSchemePrePlayerItem';

  /** Shows a talent, or an empty slot if there is none. */
  setData(talentRefId?: number, star = 0) {
    if (!talentRefId) return emptySlot(this, Lang.p391);
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return fillSlot(this, talentRefId, NAME, main.getOtherSingleTalentInfoAdd(talentRefId, star));
  }
}

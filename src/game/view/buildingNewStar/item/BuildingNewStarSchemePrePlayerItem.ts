/** A partner of somebody else. */
import { Lang } from '../../../../core/text/Lang';
import { BuildingNewStarSchemePrePlayerItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarSchemePrePlayerItemUI';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import { emptySlot, fillSlot } from './partnerSlot';

const NAME = '#fff3d6';

export class BuildingNewStarSchemePrePlayerItem extends BuildingNewStarSchemePrePlayerItemUI {
  override $varName = 'BuildingNewStarSchemePrePlayerItem';

  /** Without anybody the place is free. */
  setData(talentRefId?: number, star = 0) {
    if (!talentRefId) return emptySlot(this, Lang.p391);
    const main = BuildingStarNewProxy.re.getBuildingNewStarMainVO();
    return fillSlot(this, talentRefId, NAME, main.getOtherSingleTalentInfoAdd(talentRefId, star));
  }
}

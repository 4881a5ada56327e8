/** Slot for the talent (staff member) whom the player sends to help somebody on the silk road. */
import { SilkRoadTalentItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadTalentItemUI';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

export class SilkRoadTalentItem extends SilkRoadTalentItemUI {
  override $varName = 'SilkRoadTalentItem';

  /** Shows a talent, or a plus sign if `talentRefId` is 0. */
  setData(talentRefId: number) {
    const talent = talentRefId > 0 ? TalentProxy.re.getTalentInfoVO(talentRefId) : null;
    this.imgAdd.visible = !talent;
    if (talent) TalentUtil.setBase(this.boxTalent, talent, talent.star);
    else TalentUtil.clearBase(this.boxTalent);
  }
}

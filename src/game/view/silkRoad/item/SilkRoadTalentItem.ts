/** The place for a talent who is to be sent: empty, or with the one who was chosen. */
import { SilkRoadTalentItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadTalentItemUI';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';

export class SilkRoadTalentItem extends SilkRoadTalentItemUI {
  override $varName = 'SilkRoadTalentItem';

  /** 0 for nobody. */
  setData(talentRefId: number) {
    const talent = talentRefId > 0 ? TalentProxy.re.getTalentInfoVO(talentRefId) : null;
    this.imgAdd.visible = !talent;
    if (talent) TalentUtil.setBase(this.boxTalent, talent, talent.star);
    else TalentUtil.clearBase(this.boxTalent);
  }
}

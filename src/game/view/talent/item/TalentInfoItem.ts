/** Card of a talent (staff member) that the player has. */
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { TalentInfoBaseItem } from './TalentInfoBaseItem';

export class TalentInfoItem extends TalentInfoBaseItem {
  override $varName = 'TalentInfoItem';

  setData(talentRefId: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (talent) TalentUtil.setBase(this, talent, talent.star);
    else TalentUtil.clearBase(this);
  }
}

/** Rules for the teams of talents (staff members) that players send to market stalls (摆摊) to earn items. */
import { eItem } from '../../core/defs/eItem';
import { ItemUtils } from '../item/ItemUtils';
import { TalentProxy } from '../talent/TalentProxy';
import { canFill, type TeamRules } from '../talent/teams';
import { StallProxy } from './StallProxy';

export const stallTeam: TeamRules = {
  size: 6,
  free() {
    const busy = StallProxy.re.getDispatchTalentRefId();
    return TalentProxy.re.talentInfoVOs.filter(({ talentRefId }) => !busy.includes(talentRefId));
  },
};

/** Returns true if the player has enough stamina and free talents (staff members) to send a team to a stall. */
export const canSendTeam = () => canFill(stallTeam) && ItemUtils.getResItemNum(eItem.STALL_STRENGTH) > 0;

/** Teams of six that are sent to stalls, at home and across servers. */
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

/** Enough people, and the strength for the way. */
export const canSendTeam = () => canFill(stallTeam) && ItemUtils.getResItemNum(eItem.STALL_STRENGTH) > 0;

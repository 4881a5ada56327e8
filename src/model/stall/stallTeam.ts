/** Teams of six that are sent to stalls, at home and across servers. */
import { TalentProxy } from '../talent/TalentProxy';
import type { TeamRules } from '../talent/teams';
import { StallProxy } from './StallProxy';

export const stallTeam: TeamRules = {
  size: 6,
  free() {
    const busy = StallProxy.re.getDispatchTalentRefId();
    return TalentProxy.re.talentInfoVOs.filter(({ talentRefId }) => !busy.includes(talentRefId));
  },
};

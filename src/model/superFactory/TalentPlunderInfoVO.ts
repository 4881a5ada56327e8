/** How many more times a talent (staff member) can help to rob rivals' factories today. */
import type { CmdTalentPlunderInfo } from '../../gen/proto/superFactory_pb';

export class TalentPlunderInfoVO {
  talentRefId = 0;
  surplusCount = 0;

  setTalentPlunderInfoVO({ talentRefId, surplusCount }: CmdTalentPlunderInfo) {
    this.talentRefId = talentRefId;
    this.surplusCount = surplusCount;
    return this;
  }
}

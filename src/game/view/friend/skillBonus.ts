/**
 * Calculates how much talents (staff members) raise the income of another player's shop, in ten-thousandths. A talent's
 * skill counts only in the shop that suits the talent best.
 */
import type { CmdOtherIndustryVO } from '../../../gen/proto/friend_pb';
import { talentRules } from '../../../model/talent/talentRules';

export function skillBonus({ baseInfo, talentInfo }: CmdOtherIndustryVO) {
  return talentInfo.reduce(
    (sum, { refId, skillInfos }) =>
      sum + talentRules().bestSkill({ talentRefId: refId, skillInfos }, baseInfo?.refId ?? 0),
    0,
  );
}

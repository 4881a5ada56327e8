/**
 * Bonus on the income of another player's shop, in ten-thousandths. Counts only the skill that a talent (staff member)
 * has for the shop that suits them best.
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

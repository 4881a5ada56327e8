/** What the talents in another player's shop add to it by the skill for where they do best, in ten-thousandths. */
import type { CmdOtherIndustryVO } from '../../../gen/proto/friend_pb';
import { talentRules } from '../../../model/talent/talentRules';

export function skillBonus({ baseInfo, talentInfo }: CmdOtherIndustryVO) {
  return talentInfo.reduce(
    (sum, { refId, skillInfos }) =>
      sum + talentRules().bestSkill({ talentRefId: refId, skillInfos }, baseInfo?.refId ?? 0),
    0,
  );
}

/**
 * Returns how much the skills of another player's talents raise a shop's income, in hundredths of a percent. Counts
 * only the skill that works in the shop where a talent does best.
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

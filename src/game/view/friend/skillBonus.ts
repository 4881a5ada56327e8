/** What the talents in another player's shop add to it by their skills, in ten-thousandths. */
import { callByName } from '../../../framework/callByName';
import type { CmdOtherIndustryVO } from '../../../gen/proto/friend_pb';
import { TalentRefMgr } from '../../../model/talent/config/TalentRefMgr';
import { CmdTalentSkillType } from '../../../runtime/net/protocol/enums';

interface SkillRow {
  /** For which shop, 0 for all; a number of its own; the bonus. */
  effect: readonly (readonly [building: number, kind: number, rate: number])[];
}

export function skillBonus({ baseInfo, talentInfo }: CmdOtherIndustryVO) {
  const effects = talentInfo.flatMap(({ refId, skillInfos }) =>
    skillInfos
      .filter(({ skillType }) => skillType === CmdTalentSkillType.buildingSkill)
      .flatMap(({ level }) => {
        const skill = TalentRefMgr.it.getTalentRefById(refId)?.buildingMoneySkillId;
        const row = callByName('BuildingMoneySkillRefMgr', 'getBuildingMoneySkillRefById', skill, level) as
          | SkillRow
          | undefined;
        return row?.effect ?? [];
      }),
  );
  const isMeant = (building: number) => !building || building === baseInfo?.refId;
  return effects.reduce((sum, [building, , rate]) => sum + (isMeant(building) ? rate : 0), 0);
}

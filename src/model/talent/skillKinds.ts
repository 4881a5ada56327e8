/** The kinds of talent skill, in the order in which a talent's skills are listed. */
import { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import type { TalentMaxRef } from './config/TalentMaxRefMgr';
import type { TalentRef } from './config/TalentRefMgr';

export interface SkillKind {
  type: CmdTalentSkillType;
  /** Where a talent's row names the skill, and where the caps name its last level. */
  column: keyof Pick<
    TalentRef,
    | 'makeMoneySkill'
    | 'buildingMoneySkillId'
    | 'battleSkill'
    | 'passiveSkill'
    | 'onBattleSkill'
    | 'operateBuildingSkill'
  >;
  cap: Exclude<keyof TalentMaxRef, 'qualification' | 'star'>;
}

const { makeMoneySkill, buildingSkill, battleSkill, passiveSkill, onBattleSkill, operateBuildingSkill } =
  CmdTalentSkillType;

export const skillKinds: readonly SkillKind[] = [
  { type: makeMoneySkill, column: 'makeMoneySkill', cap: 'moneySkillLv' },
  { type: buildingSkill, column: 'buildingMoneySkillId', cap: 'buildingSkillLv' },
  { type: battleSkill, column: 'battleSkill', cap: 'battleSkillLv' },
  { type: passiveSkill, column: 'passiveSkill', cap: 'pivSkillLv' },
  { type: onBattleSkill, column: 'onBattleSkill', cap: 'onSkillLv' },
  { type: operateBuildingSkill, column: 'operateBuildingSkill', cap: 'operateSkillLv' },
];

export const skillKindOf = (type: CmdTalentSkillType) => skillKinds.find((kind) => kind.type === type) as SkillKind;

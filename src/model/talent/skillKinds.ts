/** Kinds of skills that talents (staff members) have, in the order in which screens list them. */
import { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import type { TalentMaxRef } from './config/TalentMaxRefMgr';
import type { TalentRef } from './config/TalentRefMgr';

export interface SkillKind {
  type: CmdTalentSkillType;
  /** Column of `TalentRef` with the id of the skill. */
  column: keyof Pick<
    TalentRef,
    | 'makeMoneySkill'
    | 'buildingMoneySkillId'
    | 'battleSkill'
    | 'passiveSkill'
    | 'onBattleSkill'
    | 'operateBuildingSkill'
  >;
  /** Column of `TalentMaxRef` with the highest level that the skill can reach. */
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

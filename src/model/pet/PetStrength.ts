/** What pets are worth, from their records and tables: the client and the game's server reckon by it. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import type { AttrSrcParamRef } from '../talent/config/AttrSrcParamRefMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { PetBookRef } from './config/PetBookRefMgr';
import type { PetLevelRef } from './config/PetLevelRefMgr';
import type { PetSkillRef } from './config/PetSkillRefMgr';
import type { PetSoulRef } from './config/PetSoulRefMgr';
import type { PetStarRef } from './config/PetStarRefMgr';

/** As much of a pet's record as its strength depends on. */
export interface PetState {
  itemRefId: number;
  level: number;
  breakLevel: number;
  injectionInfo?: { level: number; attrs: readonly { type: number; value: number }[] };
}

/** Who has it along. */
export interface Owner {
  talentRefId: number;
  country: number;
}

type Missing = null | undefined;

/** Where the rows come from. */
export interface PetRows {
  level(itemRefId: number, level: number): PetLevelRef | Missing;
  star(itemRefId: number, star: number): PetStarRef | Missing;
  skill(skillId: number): PetSkillRef | Missing;
  weights(): readonly AttrSrcParamRef[];
}

const { operate, minAtk, minHp, crit, def } = eAttributeType;
const [ANYBODY, TALENTS, COUNTRIES] = [1, 2, 3];

type Cap = 'maxOperate' | 'maxAtk' | 'maxHP' | 'maxCrit' | 'maxDef';

/** How far an attribute can be injected stands in this column. */
export const capOf: Partial<Record<number, Cap & keyof PetSoulRef>> = {
  [operate]: 'maxOperate',
  [minAtk]: 'maxAtk',
  [minHp]: 'maxHP',
  [crit]: 'maxCrit',
  [def]: 'maxDef',
};

/** The kinds that belong to a set of the handbook. */
export const petsOf = ({ petId }: PetBookRef) => petId.split(',').map(Number);

export const targetsOf = ({ targetId }: PetSkillRef) => targetId.split('#').map(Number);

export class PetStrength {
  constructor(private readonly rows: PetRows) {}

  skill(itemRefId: number, star: number): PetSkillRef | null {
    const id = this.rows.star(itemRefId, star)?.skillId;
    return (id && this.rows.skill(id)) || null;
  }

  /** Without an owner nothing is in force. */
  isInForce(skill: PetSkillRef, owner: Owner | Missing) {
    if (!owner) return false;
    if (skill.type === ANYBODY) return true;
    const targets = targetsOf(skill);
    if (skill.type === TALENTS) return targets.includes(owner.talentRefId);
    return skill.type === COUNTRIES && targets.includes(owner.country);
  }

  /** What it lends to its owner; without a record that of a new pet of the kind. */
  lent(itemRefId: number, pet?: PetState | null, owner?: Owner | null): FightAttributionVO {
    const set = FightAttributionVO.parseByArr(this.rows.level(itemRefId, pet?.level ?? 0)?.effect);
    for (const { type, value } of pet?.injectionInfo?.attrs ?? []) set.addValueAndRatio(type, value, 0);
    const star = pet?.breakLevel ?? 0;
    set.addTo(FightAttributionVO.parseByArr(this.rows.star(itemRefId, star)?.effect));
    const skill = this.skill(itemRefId, star);
    if (skill && this.isInForce(skill, owner)) set.addTo(FightAttributionVO.parseByArr(skill.effect));
    return set;
  }

  /** With the owner's base values, by type, its ratios count for the share of them that they add. */
  power(values: FightAttributionVO, base: readonly number[] = []) {
    return this.rows.weights().reduce((sum, { refId, param }) => {
      const { attrNum, tenThousand } = values.getAttrVOByType(refId);
      return sum + ((attrNum + ((base[refId] ?? 0) * tenThousand) / 10000) * param) / 10000;
    }, 0);
  }
}

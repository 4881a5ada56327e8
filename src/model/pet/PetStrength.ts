/**
 * Calculates the attributes and the power of pets (灵宠), which strengthen the player's talents (staff members).
 * The client and the sandbox's game server both use this class.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import type { AttrSrcParamRef } from '../talent/config/AttrSrcParamRefMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { PetBookRef } from './config/PetBookRefMgr';
import type { PetLevelRef } from './config/PetLevelRefMgr';
import type { PetSkillRef } from './config/PetSkillRefMgr';
import type { PetSoulRef } from './config/PetSoulRefMgr';
import type { PetStarRef } from './config/PetStarRefMgr';

/** Values of a pet that decide how strong it is. */
export interface PetState {
  itemRefId: number;
  level: number;
  breakLevel: number;
  injectionInfo?: { level: number; attrs: readonly { type: number; value: number }[] };
}

/** Talent (staff member) who has the pet. */
export interface Owner {
  talentRefId: number;
  country: number;
}

type Missing = null | undefined;

/**
 * Functions that find rows in the data tables. The client and the local test server each have their own, because they
 * load the tables in different ways.
 */
export interface PetRows {
  level(itemRefId: number, level: number): PetLevelRef | Missing;
  star(itemRefId: number, star: number): PetStarRef | Missing;
  skill(skillId: number): PetSkillRef | Missing;
  weights(): readonly AttrSrcParamRef[];
}

const { operate, minAtk, minHp, crit, def } = eAttributeType;
const [ANYBODY, TALENTS, COUNTRIES] = [1, 2, 3];

type Cap = 'maxOperate' | 'maxAtk' | 'maxHP' | 'maxCrit' | 'maxDef';

/** Column of `PetSoulRef` that limits how far injections (附灵) can raise an attribute. The keys are attribute types. */
export const capOf: Partial<Record<number, Cap & keyof PetSoulRef>> = {
  [operate]: 'maxOperate',
  [minAtk]: 'maxAtk',
  [minHp]: 'maxHP',
  [crit]: 'maxCrit',
  [def]: 'maxDef',
};

/** Returns the IDs of the pets in one of the handbook's sets. */
export const petsOf = ({ petId }: PetBookRef) => petId.split(',').map(Number);

/** Returns the IDs of the talents (staff members) or countries that a skill strengthens. */
export const targetsOf = ({ targetId }: PetSkillRef) => targetId.split('#').map(Number);

export class PetStrength {
  constructor(private readonly rows: PetRows) {}

  skill(itemRefId: number, star: number): PetSkillRef | null {
    const id = this.rows.star(itemRefId, star)?.skillId;
    return (id && this.rows.skill(id)) || null;
  }

  /** Returns true if the skill strengthens this talent (staff member). Always false if the pet belongs to no talent. */
  isInForce(skill: PetSkillRef, owner: Owner | Missing) {
    if (!owner) return false;
    if (skill.type === ANYBODY) return true;
    const targets = targetsOf(skill);
    if (skill.type === TALENTS) return targets.includes(owner.talentRefId);
    return skill.type === COUNTRIES && targets.includes(owner.country);
  }

  /**
   * Returns the attributes that a pet adds to the talent (staff member) who has it. If `pet` is missing, uses a new pet
   * of this kind.
   */
  lent(itemRefId: number, pet?: PetState | null, owner?: Owner | null): FightAttributionVO {
    const set = FightAttributionVO.parseByArr(this.rows.level(itemRefId, pet?.level ?? 0)?.effect);
    for (const { type, value } of pet?.injectionInfo?.attrs ?? []) set.addValueAndRatio(type, value, 0);
    const star = pet?.breakLevel ?? 0;
    set.addTo(FightAttributionVO.parseByArr(this.rows.star(itemRefId, star)?.effect));
    const skill = this.skill(itemRefId, star);
    if (skill && this.isInForce(skill, owner)) set.addTo(FightAttributionVO.parseByArr(skill.effect));
    return set;
  }

  /**
   * Returns the pet's power: the weighted sum of its attributes. `base` contains the attributes of the talent (staff
   * member) who has the pet. The pet's percentage bonuses are calculated from them.
   */
  power(values: FightAttributionVO, base: readonly number[] = []) {
    return this.rows.weights().reduce((sum, { refId, param }) => {
      const { attrNum, tenThousand } = values.getAttrVOByType(refId);
      return sum + ((attrNum + ((base[refId] ?? 0) * tenThousand) / 10000) * param) / 10000;
    }, 0);
  }
}

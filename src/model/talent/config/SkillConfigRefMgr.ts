/** Data table of the skills that talents (staff members) have. It has a row for each level of a skill. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface SkillConfigRef {
  id: number;
  level: number;
  name: string;
  /** Text with markup. */
  desc: string;
  icon: string;
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. Empty for the highest level. */
  cost: string;
  /** Power that the skill gives in addition to the power from attributes. */
  combat: number;
  effect: EffectRow[];
  /** 1 if the skill only strengthens its owner, 2 if it strengthens all talents. */
  target: number;
  /** If this text doesn't begin with "0", a skill that strengthens all talents has no effect. */
  targetType: string;
  /** If this number isn't 0, a skill that strengthens all talents has no effect. */
  targetNum: number;
}

export class SkillConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SkillConfigRef>('SkillConfigRef', '${id}_${level}');

  getAllRefs() {
    return this.rows.values();
  }

  getSkillConfigRefById(skillId: number, level: number) {
    return this.rows.get(`${skillId}_${level}`);
  }
}

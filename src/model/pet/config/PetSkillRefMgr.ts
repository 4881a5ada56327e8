/** Data table of the skills of pets (灵宠). A skill strengthens the talent (staff member) who has the pet. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetSkillRef {
  refId: number;
  name: string;
  /** Description with HTML tags. */
  desc: string;
  icon: string;
  level: number;
  /**
   * 1 if the skill strengthens all talents (staff members), 2 for certain talents, 3 for talents from certain
   * countries.
   */
  type: number;
  /** IDs of the talents (staff members) or countries that the skill strengthens, joined by "#". */
  targetId: string;
  effect: EffectRow[];
}

export class PetSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetSkillRef>('PetSkillRef', '${refId}');

  getSkillRef(skillId: number) {
    return this.rows.get(skillId);
  }
}

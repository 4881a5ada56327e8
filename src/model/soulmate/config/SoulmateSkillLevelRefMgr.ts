/** What each level of a soulmate's skill gives, and by how much it raises the price. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface SoulmateSkillLevelRef {
  effectRefId: number;
  level: number;
  effect: EffectRow[];
  costMultiple: number;
}

export class SoulmateSkillLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateSkillLevelRef>(
    'SoulmateSkillLevelRef',
    '${effectRefId}_${level}',
  );

  /** None past the highest level. */
  getSoulmateSkillLevelRefById(effectRefId: number, level: number) {
    return this.rows.get(`${effectRefId}_${level}`);
  }
}

/** Data table of the levels of soulmates' skills: their bonuses and prices. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface SoulmateSkillLevelRef {
  /** The skills with the same `effectRefId` in `SoulmateSkillRef` have this level. */
  effectRefId: number;
  level: number;
  effect: EffectRow[];
  /** Price of the next level, as a multiple of the soulmate's `skillBaseCost`. */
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

  /** Returns the data row for a skill level, or null above the highest level. */
  getSoulmateSkillLevelRefById(effectRefId: number, level: number) {
    return this.rows.get(`${effectRefId}_${level}`);
  }
}

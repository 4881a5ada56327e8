/** The ladder of potential: the stars that a talent lights one after another. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentProficiencyRef {
  /** From 0 without gaps. */
  level: number;
  starMap: number;
  /** One of `eTalentPotentialType`. */
  type: number;
  name: string;
  /** What leads to this level, as an item string. */
  cost: string;
  /** So many of the talent's own fragments on top. */
  costFragment: number;
  /** What this level adds to those below. */
  effect: EffectRow[];
}

export class TalentProficiencyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentProficiencyRef>(
    'TalentProficiencyRef',
    '${level}',
    (a, b) => a.level - b.level,
  );
  private readonly maps = RefLoader.it.formatRefD1(this.rows.values(), 'starMap', true);

  getTalentProficiencyRefById(level: number) {
    return this.rows.get(level);
  }

  /** A star map's rows, by level. */
  getTalentProficiencyRefByMapId(starMap: number) {
    return this.maps.get(starMap);
  }

  getAllRefs() {
    return this.rows.values();
  }
}

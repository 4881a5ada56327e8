/**
 * Data table of the bonds (羁绊) between talents (staff members). A player who has all talents of a bond gets a bonus.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface FettersSkillRef {
  id: number;
  name: string;
  /** Text with markup. */
  desc: string;
  /** Ids of the talents who belong to the bond. */
  condition: number[];
  effect: EffectRow[];
}

export class FettersSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<FettersSkillRef>('FettersSkillRef', '${id}');

  getAllRefs() {
    return this.rows.values();
  }

  getFettersSkillRefById(id: number) {
    return this.rows.get(id);
  }
}

/**
 * Data table of the levels of pets (灵宠): their prices, and the attributes that talents (staff members) get from them.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetLevelRef {
  /** ID of the kind of pet. */
  refId: number;
  /** The lowest level is 0. */
  level: number;
  /** Attributes that a pet of this level adds to its talent (staff member). */
  effect: EffectRow[];
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. */
  cost: string;
}

export class PetLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetLevelRef>(
    'PetLevelRef',
    '${refId}_${level}',
    (a, b) => a.level - b.level,
  );
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getPetLevelRef(itemRefId: number, level: number) {
    return this.rows.get(`${itemRefId}_${level}`);
  }

  getPetMaxLevel(itemRefId: number) {
    return this.lists.get(itemRefId)?.at(-1)?.level ?? 0;
  }
}

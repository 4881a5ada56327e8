/** Data table of the stars of pets (灵宠). More stars mean higher attributes and a better skill. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetStarRef {
  /** ID of the kind of pet. */
  refId: number;
  /** How many stars the pet has, starting at 0. */
  star: number;
  /** Attributes that the pet's stars add to the talent (staff member) who has the pet. */
  effect: EffectRow[];
  /** Price of the next star, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Skill of a pet with this number of stars, or 0 if it has none. */
  skillId: number;
}

export class PetStarRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetStarRef>(
    'PetStarRef',
    '${refId}_${star}',
    (a, b) => a.star - b.star,
  );
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getPetStarRef(itemRefId: number, star: number) {
    return this.rows.get(`${itemRefId}_${star}`);
  }

  getPetMaxStar(itemRefId: number) {
    return this.lists.get(itemRefId)?.at(-1)?.star ?? 0;
  }
}

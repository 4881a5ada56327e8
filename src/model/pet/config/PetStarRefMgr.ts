/** What each star of a pet gives, and what leads to the next. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface PetStarRef {
  /** The kind of pet. */
  refId: number;
  /** From 0. */
  star: number;
  effect: EffectRow[];
  /** Of the next star, as an item string. */
  cost: string;
  /** 0 for none. */
  skillId: number;
}

export class PetStarRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetStarRef>('PetStarRef', '${refId}_${star}');
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'refId', true);

  getPetStarRef(itemRefId: number, star: number) {
    return this.rows.get(`${itemRefId}_${star}`);
  }

  getPetMaxStar(itemRefId: number) {
    return this.lists.get(itemRefId)?.at(-1)?.star ?? 0;
  }
}

/** The sets of the pets' handbook. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';
import { petsOf } from '../PetStrength';

export interface PetBookRef {
  refId: number;
  name: string;
  /** The kinds that belong to it, joined by ",". */
  petId: string;
  /** What all talents get for it. */
  effect: EffectRow[];
}

export class PetBookRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetBookRef>('PetBookRef', '${refId}');
  private readonly pets = new Set(this.rows.values().flatMap(petsOf));

  getPetRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  inPetBook(itemRefId: number) {
    return this.pets.has(itemRefId);
  }
}

/** Data table of the sets of pets (灵宠) in the handbook. Each complete set strengthens all talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';
import { petsOf } from '../PetStrength';

export interface PetBookRef {
  refId: number;
  name: string;
  /** IDs of the pets that belong to the set, joined by ",". */
  petId: string;
  /** Attributes that all talents (staff members) get when the player activates this set of pets. */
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

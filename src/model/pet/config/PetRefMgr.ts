/** Data table of all kinds of pets (灵宠). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface PetRef {
  /** Also the ID of the pet's item. */
  refId: number;
  name: string;
  /** Quality. */
  order: number;
  /** Types of the attributes that the pet has, and that injections (附灵) can raise, joined by ",". */
  attrId: string;
  /** Reward for players who have ever had this kind of pet, as an item string. */
  activeReward: string;
  icon: string;
}

export class PetRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PetRef>('PetRef', '${refId}');

  getPetRefById(itemRefId: number) {
    return this.rows.get(itemRefId);
  }
}

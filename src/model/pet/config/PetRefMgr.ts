/** Data table of all kinds of pets (灵宠), which players raise and give to their talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface PetRef {
  /** Item ID of this kind of pet. */
  refId: number;
  name: string;
  /** Quality of the pet. */
  order: number;
  /** Types of this pet's attributes, joined by ",". Players can increase these attributes with injections (附灵). */
  attrId: string;
  /** Reward for players who have ever had this kind of pet, such as "1_100002_50" for 50 diamonds. */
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

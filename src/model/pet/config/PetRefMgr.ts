/** The kinds of pets. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface PetRef {
  /** Also its item's. */
  refId: number;
  name: string;
  order: number;
  /** The attributes that it has and that injections raise, joined by ",". */
  attrId: string;
  /** The gift for having had one, as an item string. */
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

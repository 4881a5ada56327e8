/** Data table of the talent exchange (名人雅士), where players exchange special items for talents (staff members). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BigFourTalentExchangeRef {
  refId: number;
  /** Number of the list that contains the talent, 1 or 2. Each list has its own special item. */
  type: number;
  cost: string;
  /** Reward as an item string. Its first item is the talent. */
  reward: string;
  img: string;
}

export class BigFourRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BigFourTalentExchangeRef>('BigFourTalentExchangeRef').values();

  /** Returns the talents in the list with this number, in the order of the data table. */
  getAllRefs(type: number) {
    return this.rows.filter((row) => row.type === type);
  }
}

/** Data table of the talent exchange (名人雅士), where players exchange special items for talents (staff members). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BigFourTalentExchangeRef {
  refId: number;
  /** List in which the offer appears: 1 for masters, 2 for beauties. Players pay with a different item in each list. */
  type: number;
  cost: string;
  /** What the player gets, as an item string such as "1_100002_50". The first item is a talent (staff member). */
  reward: string;
  img: string;
}

export class BigFourRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BigFourTalentExchangeRef>('BigFourTalentExchangeRef').values();

  /** Returns the talents (staff members) of one type: 1 for masters, 2 for beauties. */
  getAllRefs(type: number) {
    return this.rows.filter((row) => row.type === type);
  }
}

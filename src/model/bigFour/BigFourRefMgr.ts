/** Talents that are had for the currencies of the famous. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BigFourTalentExchangeRef {
  refId: number;
  /** The list, and the currency: 1 or 2. */
  type: number;
  cost: string;
  /** The talent comes first. */
  reward: string;
  img: string;
}

export class BigFourRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BigFourTalentExchangeRef>('BigFourTalentExchangeRef').values();

  /** In the table's order. */
  getAllRefs(type: number) {
    return this.rows.filter((row) => row.type === type);
  }
}

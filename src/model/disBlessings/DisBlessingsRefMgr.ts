/** The blessings at a discount, by their tabs. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DisBlessingsRef {
  refId: number;
  /** The tab; its first row also tells the tab's title and period. */
  type: number;
  typeName: string;
  /** A `ResetType`, or 0. */
  resetType: number;
  name: string;
  reward: string;
  productId: number;
  /** The pack that must be bought first, 0 for none. */
  lockRefId: number;
}

export class DisBlessingsRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<DisBlessingsRef>('DisBlessingsRef');

  getBlessingsRef(refId: number) {
    return this.rows.get(refId);
  }

  getBlessingsRefs(type: number) {
    return [...this.rows.values()].filter((row) => row.type === type);
  }

  /** The first row of each tab. */
  getSelectDisBlessingsRefs() {
    const heads = new Map<number, DisBlessingsRef>();
    for (const row of this.rows.values()) if (!heads.has(row.type)) heads.set(row.type, row);
    return [...heads.values()];
  }
}

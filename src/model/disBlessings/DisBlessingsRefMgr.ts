/** Data table of the blessing packs (福泽特惠): daily, weekly and one-time packs for real money. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DisBlessingsRef {
  refId: number;
  /** Number of the tab that shows the pack. The first pack of each tab decides the tab's title. */
  type: number;
  typeName: string;
  /** When the pack can be bought again: a value of `ResetType`, or 0 for never. */
  resetType: number;
  name: string;
  reward: string;
  productId: number;
  /** ID of the pack that the player must buy first, or 0 if there is none. */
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

  /** Returns the first pack of each tab. */
  getSelectDisBlessingsRefs() {
    const heads = new Map<number, DisBlessingsRef>();
    for (const row of this.rows.values()) if (!heads.has(row.type)) heads.set(row.type, row);
    return [...heads.values()];
  }
}

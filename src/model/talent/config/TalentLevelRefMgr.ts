/** Data table of the levels of talents (staff members): their prices and attributes. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentLevelRef {
  /**
   * Id of a series of levels. A talent's `growingType` selects the series for `cost`, and `lvId` selects the series for
   * `effect`.
   */
  refId: number;
  level: number;
  /** `cost` is the price for talents whose quality is in this list. */
  order: number[];
  /** Price of the next level in silver. */
  cost: number;
  /** Attributes at this level, including those of the lower levels. */
  effect: EffectRow[];
}

export class TalentLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly all = RefLoader.it.gain<TalentLevelRef>('TalentLevelRef') ?? [];
  private readonly lists = RefLoader.it.formatRefD2(this.all, ['refId', 'level'], true);
  readonly talentLevelRefDict = RefLoader.it.formatRefD2(this.all, ['refId', 'level']);

  getAllRefs(): readonly TalentLevelRef[] {
    return this.all;
  }

  getTalentLevelRefById(refId: number, level: number) {
    return this.talentLevelRefDict.get(`${refId}_${level}`);
  }

  getTalentLevelOrderRefs(refId: number, level: number, order: number) {
    return this.lists.get(`${refId}_${level}`)?.find((row) => row.order.includes(order));
  }
}

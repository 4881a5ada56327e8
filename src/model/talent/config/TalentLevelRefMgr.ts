/** What each level costs and gives. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentLevelRef {
  /** The `lvId` and the growing type of talents. */
  refId: number;
  level: number;
  /** The orders that pay this price. */
  order: number[];
  /** The silver that leads to the next level. */
  cost: number;
  /** All that this level gives. */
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

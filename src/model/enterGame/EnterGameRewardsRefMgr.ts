/** The welcome gifts, and the ladder of rewards for the first levels. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface EnterGameRewardsRef {
  refId: number;
  /** 1 to 3 are the welcome gifts, 4 the ladder. */
  row: number;
  order: number;
  /** From this level of the player on. */
  level: number;
  /** As an item string. */
  reward: string;
}

export class EnterGameRewardsRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<EnterGameRewardsRef>('EnterGameRewardsRef');

  getRefs() {
    return this.rows.values();
  }

  getEnterGameRewardsRef(refId: number) {
    return this.rows.get(refId);
  }

  getRowEnterGameRewardsRefs(groups: readonly number[]) {
    return this.getRefs()
      .filter(({ row }) => groups.includes(row))
      .sort((a, b) => a.order - b.order);
  }
}

/** Data table of the welcome gifts (进城贺礼), which players claim at the beginning and at certain levels. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface EnterGameRewardsRef {
  refId: number;
  /** Group in the dialog: 1 to 3 for gifts that every new player gets at once, 4 for gifts at certain levels. */
  row: number;
  order: number;
  /** Level that the player needs to claim the gift. */
  level: number;
  /** Items in the gift, such as "1_100002_50" for 50 diamonds. */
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

/** The groups that rewards are drawn from. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RewardGroupRef {
  rewardGroupId: number;
  itemId: number;
  amount: number;
  /** How likely it is, in ten-thousandths. */
  weight: number;
  /** 1 shows it in previews. */
  isShowPreview: number;
}

export class RewardGroupRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<RewardGroupRef>('RewardGroupRef') ?? [];

  getRewardGroupRefList() {
    return this.rows;
  }
}

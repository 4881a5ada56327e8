/** Data table of reward groups. A reward group is a list of items from which rewards are drawn by chance. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RewardGroupRef {
  rewardGroupId: number;
  itemId: number;
  amount: number;
  /** How likely the item is drawn, in ten-thousandths. */
  weight: number;
  /** 1 if previews of the reward show this item. */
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

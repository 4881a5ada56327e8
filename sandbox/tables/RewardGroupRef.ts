/** Sample data table of reward groups. If a reward refers to a group, the player gets one random item of this group. */
import type { RewardGroupRef as Row } from '../../src/model/item/RewardGroupRefMgr';

export const keys = { RewardGroupRef: ['rewardGroupId', 'itemId'] };

export const RewardGroupRef: Row[] = [
  { rewardGroupId: 1, itemId: 200011, amount: 2, weight: 6000, isShowPreview: 1 },
  { rewardGroupId: 1, itemId: 200118, amount: 1, weight: 3500, isShowPreview: 1 },
  { rewardGroupId: 1, itemId: 100002, amount: 100, weight: 500, isShowPreview: 0 },
];

/** Check for free packs in a cross-server contest (跨服冲榜). Packs are only available until the contest ends. */
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { KfRankActivityGiftRef } from '../../../model/kfRankActivity/kfRankActivityTables';

export function hasFreePack(
  activityId: string,
  packs: readonly KfRankActivityGiftRef[],
  countBought: (packId: number) => number,
) {
  if (!DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) return false;
  return packs.some(({ refId, price, productId, buyLimit }) => !price && !productId && countBought(refId) < buyLimit);
}

/** Whether a contest across servers has a free pack for her: packs are sold while it goes on. */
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

/** What draws of the limited lottery cost, for the client's buttons and for the server that takes it: what the rings don't cover is paid. */
import { eItem } from '../../core/defs/eItem';
import type { LimitLotteryConfigRef } from './limitLotteryTables';

/** Once nobody throws any more, a reward brings the pearls that its rings would have brought: those are still traded. */
export const afterEnd = (reward: string) =>
  reward.replaceAll(`1_${eItem.LimitLotteryRing}_`, `1_${eItem.LimitLotteryPearl}_`);

/** Free draws of a day, one by one. */
export const FREE = 1;

/** As pairs of item and count. */
export function ringPrice(
  draws: number,
  rings: number,
  { lotteryItem, oncePrice }: Pick<LimitLotteryConfigRef, 'lotteryItem' | 'oncePrice'>,
): [refId: number, count: number][] {
  const [, refId, count] = oncePrice.split('_').map(Number);
  const used = Math.min(rings, draws);
  const price: [number, number] = [refId, (draws - used) * count];
  return [price, [lotteryItem, used] as [number, number]].filter(([, count]) => count > 0);
}

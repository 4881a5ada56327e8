/** What draws of the limited lottery cost, for the client's buttons and for the server that takes it: what the rings don't cover is paid. */
import type { LimitLotteryConfigRef } from './limitLotteryTables';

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

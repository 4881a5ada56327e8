/**
 * Price of prize draws at the magpie tree (鹊桥许愿), where players throw a ring into the tree for each draw. Missing rings
 * are replaced by diamonds. The client shows the price, and the server charges it.
 */
import type { LimitLotteryConfigRef } from './limitLotteryTables';

/** Number of free draws a day. They are single draws: ten draws at once are never free. */
export const FREE = 1;

/** Returns the price of the given number of draws, as pairs of item id and count. */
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

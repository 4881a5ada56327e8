/**
 * Price of prize draws at the magpie tree (鹊桥许愿). The client shows it, and the server charges it.
 * Each draw costs a ring. If the player has too few rings, the missing ones are replaced by diamonds.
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

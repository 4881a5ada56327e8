/** Calculates what players pay to refresh the random items of an item shop, for client and server. */
import type { ActivityCopyPriceRef } from '../../core/config/ActivityCopyPriceRefMgr';
import { eItem } from '../../core/defs/eItem';

/** Returns the item id in an item string. For example, "1_100002_50" has the id 100002. */
const priced = (cost: string) => Number(cost.split('_')[1]);

export const isDiamondKind = (rows: readonly ActivityCopyPriceRef[], kind: number) =>
  rows.some(({ type, cost }) => type === kind && priced(cost) === eItem.DIAMONDS);

/**
 * Returns what the next refresh of a shop's items costs, such as "1_100002_50" for 50 diamonds, or undefined if no
 * price is set. Prices in diamonds increase with each refresh, other prices don't.
 */
export function refreshPrice(rows: readonly ActivityCopyPriceRef[], kind: number, diamondRefreshes: number) {
  const next = isDiamondKind(rows, kind) ? diamondRefreshes + 1 : 1;
  const reached = rows.filter(({ type, time }) => type === kind && time <= next);
  return reached.sort((a, b) => b.refId - a.refId)[0]?.cost.split(',')[0];
}

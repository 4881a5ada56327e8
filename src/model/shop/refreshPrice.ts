/** What drawing a shop's goods anew costs: client and server reckon it by this one rule. */
import type { ActivityCopyPriceRef } from '../../core/config/ActivityCopyPriceRefMgr';
import { eItem } from '../../core/defs/eItem';

/** As item strings have it. */
const priced = (cost: string) => Number(cost.split('_')[1]);

export const isDiamondKind = (rows: readonly ActivityCopyPriceRef[], kind: number) =>
  rows.some(({ type, cost }) => type === kind && priced(cost) === eItem.DIAMONDS);

/** Each refresh paid in diamonds makes the next one dearer, other prices stay. Nothing for a kind without a price. */
export function refreshPrice(rows: readonly ActivityCopyPriceRef[], kind: number, diamondRefreshes: number) {
  const next = isDiamondKind(rows, kind) ? diamondRefreshes + 1 : 1;
  const reached = rows.filter(({ type, time }) => type === kind && time <= next);
  return reached.sort((a, b) => b.refId - a.refId)[0]?.cost.split(',')[0];
}

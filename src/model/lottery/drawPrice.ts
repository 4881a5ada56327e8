/** What a draw costs, for the client's buttons and for the server that takes it: tickets where they suffice, else the price. */
import { WishTreeCostType } from '../../runtime/net/protocol/enums';
import type { PoolInfoRef } from './PoolInfoRefMgr';

interface Stack {
  id: number;
  count: number;
}

/** A draw takes tickets or an item, never both. */
export interface LotteryCost {
  ticket: Stack;
  item: Stack;
}

/** As a pool's `freeDuration`. */
export const NEVER_FREE = 9_999_999;

const TEN = 10;
const { OnceSummon, TenSummon } = WishTreeCostType;

export function drawPrice(
  row: PoolInfoRef,
  costType: WishTreeCostType,
  vipLevel: number,
  countOf: (itemRefId: number) => number,
): LotteryCost {
  const ticketId = Number(row.callVoucher) || 0;
  const tickets = ticketId ? countOf(ticketId) : 0;
  const ticket = (count: number) => ({ id: ticketId, count });
  if (costType === OnceSummon) {
    const { id, count } = first(row.oncePrice);
    return tickets ? { ticket: ticket(1), item: { id, count: 0 } } : { ticket: ticket(0), item: { id, count } };
  }
  if (costType !== TenSummon) return { ticket: ticket(0), item: { id: 0, count: 0 } };
  if (tickets >= TEN) return { ticket: ticket(tickets), item: { id: 0, count: 0 } };
  const { id, count } = first(row.tenPrice);
  const isCheaper = vipLevel > 0 && row.vipWishTreeCostSubExt > 0 && vipLevel >= row.vipNeed;
  const price = isCheaper ? Math.floor((count * row.vipWishTreeCostSubExt) / 10_000) : count;
  return { ticket: ticket(0), item: { id, count: price } };
}

function first(price: string): Stack {
  const [, id = 0, count = 0] = price.split(',')[0].split('_').map(Number);
  return { id, count };
}

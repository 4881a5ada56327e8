/**
 * Price of prize draws. The client shows it, and the server charges it.
 * Players pay for ten draws with tickets or with another item. If they draw clothes (wish tree), they can combine both.
 */
import { WishTreeCostType } from '../../runtime/net/protocol/enums';
import type { PoolInfoRef } from './PoolInfoRefMgr';

export interface Stack {
  id: number;
  count: number;
}

/** Price of a draw: tickets or another item. The `count` of the one that isn't used is 0. */
export interface LotteryCost {
  ticket: Stack;
  item: Stack;
}

/** Value of a pool's `freeDuration` if no draw is free. */
export const NEVER_FREE = 9_999_999;

const DRAWS_AT_ONCE = 10;
const FULL = 10_000;
const { OnceSummon, TenSummon } = WishTreeCostType;

/**
 * Returns the price of drawing talents (staff members) or pet eggs. For ten draws with tickets, `ticket.count` in the
 * result is the number of all tickets that the player owns. Callers have to limit it to 10.
 */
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
  if (tickets >= DRAWS_AT_ONCE) return { ticket: ticket(tickets), item: { id: 0, count: 0 } };
  const { id, count } = first(row.tenPrice);
  const isCheaper = vipLevel > 0 && row.vipWishTreeCostSubExt > 0 && vipLevel >= row.vipNeed;
  const price = isCheaper ? Math.floor((count * row.vipWishTreeCostSubExt) / 10_000) : count;
  return { ticket: ticket(0), item: { id, count: price } };
}

/**
 * Returns the price of one draw or ten draws at the wish tree: tickets, and another item if the player has too few
 * tickets. Empty if the draw is free or isn't possible.
 */
export function wishPrice(
  row: PoolInfoRef,
  costType: WishTreeCostType,
  vipLevel: number,
  countOf: (itemRefId: number) => number,
): Stack[] {
  const ticketId = Number(row.callVoucher) || 0;
  const tickets = ticketId ? countOf(ticketId) : 0;
  const once = first(row.oncePrice);
  if (costType === OnceSummon) {
    if (tickets || !once.count) return ticketId ? [{ id: ticketId, count: 1 }] : [];
    return [once];
  }
  if (costType !== TenSummon || !row.tenPrice) return [];
  const used = Math.min(tickets, DRAWS_AT_ONCE);
  const { id, count } = first(row.tenPrice);
  const rest = used === DRAWS_AT_ONCE ? 0 : Math.max(0, count - used * once.count);
  const factor = vipLevel >= row.vipNeed && row.vipWishTreeCostSubExt ? row.vipWishTreeCostSubExt / FULL : 1;
  return [
    { id: ticketId, count: used },
    { id, count: (rest * Math.round(factor * FULL)) / FULL },
  ].filter((stack) => stack.count > 0);
}

function first(price: string): Stack {
  const [, id = 0, count = 0] = price.split(',')[0].split('_').map(Number);
  return { id, count };
}

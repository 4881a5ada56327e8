/** The bag: what a player owns, and what using a thing gives. */
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { collectIncome, INCOME } from '../income';

const NOT_ENOUGH = 102;

/** What one of them holds. */
const CONTENTS: Record<number, [refId: number, count: number]> = {
  [eItem.SILVER_SURFACE]: [eItem.DOLLAR, INCOME],
  [eItem.GOLD_SURFACE]: [eItem.DOLLAR, 60 * INCOME],
};

export const handlers: Handlers = {
  [CmdCode.ItemList]: (_, { player }) => ({
    item: Object.entries(player.items).map(([refId, count]) => record(Number(refId), count)),
  }),

  [CmdCode.ItemUse]({ itemRefId = 0, useCount = 1 }, call) {
    const [refId, count] = CONTENTS[itemRefId] ?? [];
    const gain = refId && count ? { [refId]: count * useCount } : {};
    changeItems(call, { [itemRefId]: -useCount, ...gain });
    return { itemRefId, reward: Object.entries(gain).map(([id, number]) => record(Number(id), number)) };
  },
};

/** Gives and takes items, all or none, and tells the client its new totals together with the reply. */
export function changeItems(call: Call, changes: Record<number, number>) {
  collectIncome(call);
  const { items } = call.player;
  const totals = Object.entries(changes).map(([refId, change]) => [Number(refId), (items[+refId] ?? 0) + change]);
  if (totals.some(([, total]) => total < 0)) throw error(NOT_ENOUGH, '道具不足');
  for (const [refId, total] of totals) items[refId] = total;
  call.append(CmdCode.ItemBc, { itemList: totals.map(([refId, total]) => record(refId, total)) });
}

function record(itemRefId: number, count: number) {
  return { itemRefId, count: BigInt(count) };
}

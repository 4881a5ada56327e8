/** The bag: what a player owns, and what using a thing gives. */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { eEFFECT_TYPE } from '../../../src/core/defs/eEFFECT_TYPE';
import { eITEM_SHOW_SALE_TYPE } from '../../../src/core/defs/eITEM_SHOW_SALE_TYPE';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { joined } from '../allFeatures';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { type Goods, itemRecord } from '../goods';
import { giveFlowers } from './flowers';

const TOO_MANY = 102;
const CLOSED = 103;

const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));

/** How many minutes of income one of them holds. */
const MINUTES: Record<number, number> = { [eItem.SILVER_SURFACE]: 1, [eItem.GOLD_SURFACE]: 60 };

export const handlers: Handlers = {
  [CmdCode.ItemList]: (_, { player }) => ({
    item: Object.entries(player.items).map(([refId, count]) => itemRecord(Number(refId), count)),
  }),

  [CmdCode.ItemUse]({ itemRefId = 0, useCount = 1, extParams = '' }, call) {
    const flower = items.get(itemRefId);
    if (flower?.type === eITEM_TYPE.friendGift) {
      giveFlowers(call, flower, useCount, extParams);
      return { itemRefId };
    }
    const useOn = joined.uses[items.get(itemRefId)?.type ?? 0];
    if (useOn) return { itemRefId, reward: useOn(call, itemRefId, useCount, extParams) };
    const contents = contentsOf(itemRefId, call);
    call.take([[itemRefId, useCount]]);
    return { itemRefId, reward: call.give(contents, useCount) };
  },

  /** Each entry comes apart into what its row's price names. */
  [CmdCode.ItemSplit]({ split = [] }, call) {
    if (!split.length) throw error(CLOSED);
    const reward = split.flatMap(({ refId = 0, count = 0 }) => {
      const row = table<ItemRef>('ItemRef').find((item) => item.refId === refId);
      if (row?.saleType !== eITEM_SHOW_SALE_TYPE.decompose) throw error(CLOSED);
      // A garment may be worn: one always stays.
      const kept = row.type === eITEM_TYPE.clothes ? 1 : 0;
      if ((call.player.items[refId] ?? 0) < count + kept) throw error(TOO_MANY, `${row.name}不足`);
      call.take([[refId, count]]);
      return call.give(row.price, count);
    });
    return { reward };
  },
};

/** What using one of an item gives. */
function contentsOf(refId: number, { player, server }: Call): Goods {
  const minutes = MINUTES[refId];
  if (minutes) return [[eItem.DOLLAR, minutes * server.income(player)]];
  const row = items.get(refId);
  if (row?.effectType !== eEFFECT_TYPE.treasure) throw error(CLOSED);
  return row.effectValue;
}

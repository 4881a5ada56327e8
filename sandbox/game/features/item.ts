/** Server side of the bag (行囊): lists the player's items, and lets them use, sell, take apart and combine items. */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { eEFFECT_TYPE } from '../../../src/core/defs/eEFFECT_TYPE';
import { eITEM_SHOW_SALE_TYPE } from '../../../src/core/defs/eITEM_SHOW_SALE_TYPE';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../../src/core/defs/eItem';
import type { ItemComposeRef } from '../../../src/model/item/ItemComposeRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { joined } from '../allFeatures';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { bagRecord, type Goods } from '../goods';
import { CLOSED, NOT_ENOUGH } from '../refusals';
import { giftRecords } from './cdKeyGift';
import { comeEffect } from './destiny';

declare global {
  interface Deeds {
    /** Counts how often the player has combined items into other ones. */
    compose: true;
  }
}

const NOT_FOR_SALE = 1101;
const NO_CHOICE = 1102;

const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));
const recipes = table<ItemComposeRef>('ItemComposeRef');

/** How many minutes of the player's income are in one money bag, by item id. */
const MINUTES: Record<number, number> = { [eItem.SILVER_SURFACE]: 1, [eItem.GOLD_SURFACE]: 60 };

export const handlers: Handlers = {
  [CmdCode.ItemList]: (_, { player, server }) => ({
    item: [
      ...Object.keys(player.items).map((refId) => bagRecord(player, Number(refId))),
      ...giftRecords(server, player),
    ],
  }),

  [CmdCode.ItemUse]({ itemRefId = 0, useCount = 1, extParams = '' }, call) {
    const useOn = joined.uses[itemRefId] ?? joined.uses[items.get(itemRefId)?.type ?? 0];
    if (useOn) return { itemRefId, reward: useOn(call, itemRefId, useCount, extParams) };
    const contents = contentsOf(itemRefId, extParams, call);
    call.take([[itemRefId, useCount]]);
    return { itemRefId, reward: call.give(contents, useCount) };
  },

  [CmdCode.ItemSale]({ itemRefId = 0, saleCount = 1 }, call) {
    const price = priceOf(itemRefId, eITEM_SHOW_SALE_TYPE.direct);
    call.take([[itemRefId, saleCount]]);
    return { reward: call.give(price, saleCount) };
  },

  /** Takes items apart. The `price` in an item's data row says what the player gets for it. */
  [CmdCode.ItemSplit]({ split = [] }, call) {
    if (!split.length) throw error(CLOSED);
    const reward = split.flatMap(({ refId = 0, count = 0 }) => {
      const price = priceOf(refId, eITEM_SHOW_SALE_TYPE.decompose);
      const row = items.get(refId);
      // One copy of each garment must stay, because the player may be wearing it.
      const kept = row?.type === eITEM_TYPE.clothes ? 1 : 0;
      if ((call.player.items[refId] ?? 0) < count + kept) throw error(NOT_ENOUGH, `${row?.name}不足`);
      call.take([[refId, count]]);
      return call.give(price, count);
    });
    return { reward };
  },

  [CmdCode.ItemCompound]({ refId = 0, count = 1 }, call) {
    const recipe = recipes.find((row) => row.refId === refId);
    // Some recipes are locked until the player has bought a certain pack. `comeEffect` returns 0 until then.
    const { server, player } = call;
    if (!recipe || (recipe.condition && !comeEffect(server, player, Number(recipe.condition)))) throw error(CLOSED);
    call.take(recipe.consumeGoods, count);
    call.server.count(call.player, 'compose', count);
    return { reward: call.give(recipe.targetGoods, count) };
  },

  [CmdCode.ItemTarget]: ({ refId = 0 }, { player }) => ({ item: bagRecord(player, refId) }),
};

/** Returns what the player gets for using one copy of an item. */
function contentsOf(refId: number, extParams: string, { player, server }: Call): Goods {
  const minutes = MINUTES[refId];
  if (minutes) return [[eItem.DOLLAR, minutes * server.income(player)]];
  const row = items.get(refId);
  if (row?.effectType === eEFFECT_TYPE.optionalTreasure) return chosenOf(row, extParams);
  if (row?.effectType !== eEFFECT_TYPE.treasure) throw error(CLOSED);
  return row.effectValue;
}

/** Returns the reward that the player has chosen. "{id:2}" in the request means the second one. */
function chosenOf({ effectValue }: ItemRef, extParams: string) {
  const gift = effectValue.split(',')[Number(/^\{id:(\d+)\}$/.exec(extParams)?.[1]) - 1];
  if (!gift) throw error(NO_CHOICE);
  return gift;
}

function priceOf(refId: number, saleType: eITEM_SHOW_SALE_TYPE) {
  const row = items.get(refId);
  if (row?.saleType !== saleType || !row.price) throw error(NOT_FOR_SALE);
  return row.price;
}

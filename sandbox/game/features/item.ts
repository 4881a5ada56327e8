/** The bag: what a player owns, and what using a thing gives. */
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { itemRecord } from '../goods';

export const startItems: Feature['startItems'] = {
  [eItem.DOLLAR]: 20_000,
  [eItem.DIAMONDS]: 500,
  [eItem.GOLD]: 1_000,
  [eItem.PHYSICAL]: 60,
  [eItem.SOUL_JADE]: 30,
  // In hundredths.
  [eItem.GOD_JADE]: 800,
  200011: 5,
  200012: 2,
  200118: 3,
};

/** How many minutes of income one of them holds. */
const MINUTES: Record<number, number> = { [eItem.SILVER_SURFACE]: 1, [eItem.GOLD_SURFACE]: 60 };

export const handlers: Handlers = {
  [CmdCode.ItemList]: (_, { player }) => ({
    item: Object.entries(player.items).map(([refId, count]) => itemRecord(Number(refId), count)),
  }),

  [CmdCode.ItemUse]({ itemRefId = 0, useCount = 1 }, call) {
    call.take([[itemRefId, useCount]]);
    const minutes = MINUTES[itemRefId] ?? 0;
    const reward = call.give([[eItem.DOLLAR, minutes * call.server.income(call.player)]], useCount);
    return { itemRefId, reward };
  },
};

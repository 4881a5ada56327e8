/** Server side of the talent exchange (名人雅士): players exchange special items for talents (staff members). */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { BigFourTalentExchangeRef } from '../../../src/model/bigFour/BigFourRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import { requireLevelOf } from '../gates';

const NOBODY = 1201;
const rows = table<BigFourTalentExchangeRef>('BigFourTalentExchangeRef');

export const handlers: Handlers = {
  // The level gate comes first, so a player below the level gets that refusal even for an unknown
  // `refId`. A request without a `refId` that matches a row ends with `NOBODY`.
  [CmdCode.BigFourTalentExchange]({ refId }, call) {
    requireLevelOf(call.player, eFnId.bigFour);
    const row = rows.find((one) => one.refId === refId);
    if (!row) throw error(NOBODY);
    // Taking the cost comes before giving the reward, so a refusal here leaves the player without
    // the talent.
    call.take(row.cost);
    return { reward: call.give(row.reward) };
  },
};

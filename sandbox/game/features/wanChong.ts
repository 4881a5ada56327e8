/** Server side of the pet egg gifts: players claim a gift when they reach certain levels. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { SendWanChongRef } from '../../../src/model/sendWanChong/SendWanChongRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { BAD_REQUEST, CLAIMED, CLOSED } from '../refusals';
import { isOpen } from './funcOpen';

/**
 * Lists the pet egg gifts that a player has claimed and hands out further ones, with both requests
 * working on the same stored list of ids.
 */
const LEVEL_TOO_LOW = 2531;

/**
 * The claim handler records a gift by pushing into this list, so it has to be the stored one and
 * not a copy.
 */
const claimedOf = (call: Call) => call.state<number[]>('wanChong', () => []);

export const handlers: Handlers = {
  [CmdCode.SendWanChongInfo]: (_, call) => ({ refIds: claimedOf(call) }),

  [CmdCode.SendWanChongReward]({ refId }, call) {
    const row = table<SendWanChongRef>('SendWanChongRef').find((row) => row.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    if (!isOpen(call.server, call.player, eFnId.SendWanChong)) throw error(CLOSED);
    const refIds = claimedOf(call);
    if (refIds.includes(row.refId)) throw error(CLAIMED);
    if (call.player.level < row.requirementLevel) throw error(LEVEL_TOO_LOW);
    // Recorded after the last check, so a refused claim leaves no trace, and the reply already
    // includes the new id.
    refIds.push(row.refId);
    return { refIds, reward: call.give(row.reward) };
  },
};

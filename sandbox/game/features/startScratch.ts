/** Server side of the scratch gift, a reward that players can claim once after their first payment. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { StartScratchRechargeGiftRef } from '../../../src/model/startScratch/StartScratchRechargeGiftRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';
import { isOpen } from './funcOpen';

const gifts = table<StartScratchRechargeGiftRef>('StartScratchRechargeGiftRef');
/**
 * Returns the stored list itself, not a copy, so pushing an id onto it is what records a claim.
 */
const claimedBy = (call: Call) => call.state<number[]>('scratchGifts', () => []);

export const handlers: Handlers = {
  [CmdCode.StartScratchRechargeGiftInfo]: (_, call) => ({ refIds: claimedBy(call) }),

  [CmdCode.StartScratchRechargeGiftGet]({ refId }, call) {
    const gift = gifts.find((one) => one.refId === refId);
    if (!gift) throw error(BAD_REQUEST);
    // The gift counts as earned once its function is open for the player, so a closed function is
    // answered with `NOT_DONE` and not as a closed feature.
    if (!isOpen(call.server, call.player, eFnId.StartScratchRechargeGift)) throw error(NOT_DONE);
    const refIds = claimedBy(call);
    if (refIds.includes(gift.refId)) throw error(CLAIMED);
    // The id is recorded before the reward is given, and the same list goes into the reply, so it
    // already includes this gift.
    refIds.push(gift.refId);
    return { refIds, reward: call.give(gift.reward) };
  },
};

/**
 * Server side of two kinds of gifts on the rewards screen: some can be claimed at certain hours, others at the weekend.
 */
import { Day, Hour } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { GlobalTalentGiftRef } from '../../../src/model/welfare/GlobalTalentGiftRefMgr';
import { daysUntil, isInWindow } from '../../../src/model/welfare/rewardTimes';
import type { WeekendRewardRef } from '../../../src/model/welfare/WeekendRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { used } from '../limits';
import { BAD_REQUEST, CLAIMED, CLOSED } from '../refusals';
import { weekdayOf, weekOf, ZONE } from '../serverZone';
import { isOpen } from './funcOpen';

/**
 * Hands out gifts that depend on the clock in two separate ways. Gifts for certain hours are
 * tracked by a use counter per gift, and the ones left unclaimed can be collected through
 * `missed`. Weekend rewards are tracked in a state record that `weekendOf` resets when a new round
 * begins.
 */
const NOT_NOW = 2507;

const gifts = table<GlobalTalentGiftRef>('GlobalTalentGiftRef');
const weekends = table<WeekendRewardRef>('WeekendRewardRef');

export const handlers: Handlers = {
  [CmdCode.GlobalTalentSignForInfo]: (_, call) => ({
    signForRefIds: gifts.map(({ refId }) => refId).filter((refId) => call.used(useOf(refId))),
  }),

  [CmdCode.GlobalTalentSignFor]({ signForRefId }, call) {
    const gift = gifts.find(({ refId }) => refId === signForRefId);
    if (!isOpen(call.server, call.player, eFnId.giftExpress)) throw error(CLOSED);
    if (!gift) throw error(BAD_REQUEST);
    // Adding the zone offset before taking the remainder gives the time since local midnight. With
    // an offset of 8, 20:00 UTC becomes 28 hours, which leaves 4:00.
    if (!isInWindow(gift, (call.now + ZONE * Hour) % Day)) throw error(NOT_NOW);
    if (call.used(useOf(gift.refId))) throw error(CLAIMED);
    call.use(useOf(gift.refId), 1);
    return { signForRefId, reward: call.give(gift.reward) };
  },

  [CmdCode.WeekendRewardInfo]: (_, call) => {
    const { round, taken } = weekendOf(call);
    return { round, rewardId: taken };
  },

  [CmdCode.WeekendRewardTake]({ sort = 0 }, call) {
    const row = weekends.find((row) => row.sort === sort);
    if (!isOpen(call.server, call.player, eFnId.weekendReward)) throw error(CLOSED);
    if (!row) throw error(BAD_REQUEST);
    // Any distance other than 0 refuses the claim, so a reward can't be taken early or made up for
    // later.
    if (daysUntil(sort, weekdayOf(call.now))) throw error(NOT_NOW);
    const { taken } = weekendOf(call);
    if (taken.includes(sort)) throw error(CLAIMED);
    taken.push(sort);
    return { rewardId: taken, reward: call.give(row.reward) };
  },
};

export const missed: Feature['missed'] = {
  // Joins the rewards of all gifts without a use on the day that `end` selects into one reward
  // string. It is empty if the player claimed everything.
  [eFnId.giftExpress]: (server, player, end) =>
    gifts
      .filter(({ refId }) => !used(server, player, useOf(refId), 'day', end))
      .map(({ reward }) => reward)
      .join(','),
};

/**
 * Claiming, listing and `missed` must all build the same name, or a claimed gift would look
 * unclaimed.
 */
const useOf = (refId: number) => `expressGift${refId}`;

/**
 * Returns which rewards the player has claimed this weekend. The Monday after it counts as part of the weekend, because
 * there is a reward for it, too.
 */
function weekendOf(call: Call) {
  // Going back one day moves Monday into the week before. A claim on Monday at 10:00 counts as
  // Sunday at 10:00 and shares the round with Saturday, while Tuesday counts as Monday and starts
  // a new round.
  const round = weekOf(call.now - Day);
  const weekend = call.state('weekendReward', (): { round: number; taken: number[] } => ({ round, taken: [] }));
  // Changes the stored object in place; assigning a new object to the variable would not reach the
  // state.
  if (weekend.round !== round) Object.assign(weekend, { round, taken: [] });
  return weekend;
}

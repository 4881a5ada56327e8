/** Server side of the daily payment goal: players who pay the day's sum get a reward. The sum changes every day. */
import { Day } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import { rowOfDay, type StochasticRechargeRef } from '../../../src/model/stochasticRecharge/stochasticRechargeTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../src/runtime/net/protocol/enums';
import { stack } from '../../tables/support/stacks';
import { checkRound, dayIn, findRound, type Round } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';
import { paidToday } from './recharge';

const { StochasticRechargeActivity } = CmdEnumActivityType;
const TAKEN = "reward for the day's recharge";

const draws: readonly [yuan: number, tickets: number, fine: number][] = [
  [6, 2, 0],
  [30, 5, 1],
  [12, 3, 0],
  [6, 2, 1],
  [68, 10, 2],
  [18, 4, 0],
  [30, 5, 1],
];

/**
 * The fifth draw becomes `refId` 5 with a target of 68, 10 tickets, 6800 gold and 2 of the fine
 * item. With `fine` 0 the last entry is an empty text, which is filtered out so that the reward
 * doesn't end in a comma.
 */
const rows: StochasticRechargeRef[] = draws.map(([target, tickets, fine], index) => ({
  refId: index + 1,
  target,
  reward: [
    stack(eItem.ZhaoMuQuan, tickets),
    stack(eItem.GOLD, target * 100),
    fine ? stack(eItem.GOLD_SURFACE, fine) : '',
  ]
    .filter(Boolean)
    .join(','),
}));

/**
 * The cast relies on `rowOfDay` finding a row for each day of the round.
 */
const rowIn = (server: GameServer, round: Round) => rowOfDay(rows, dayIn(server, round)) as StochasticRechargeRef;
/**
 * Payments are counted in hundredths of a yuan and rounded down: 599 gives 5, which misses a
 * target of 6.
 */
const yuanToday = (server: GameServer, player: Player) => Math.floor(paidToday(server, player) / 100);

/**
 * `TAKEN` doesn't say which row was claimed, so a claim is reported under the id of the current
 * day's row.
 */
const infoOf = (server: GameServer, player: Player, round: Round) => ({
  activityId: round.activityId,
  count: yuanToday(server, player),
  rewardIds: server.used(player, TAKEN) ? [rowIn(server, round).refId] : [],
});

export const activities: Feature['activities'] = {
  dayRecharge: {
    type: StochasticRechargeActivity,
    shown: { activityName: '今日豪礼', description: '每日一个充值目标，达成便有豪礼。' },
    played: 7 * Day,
    counts: ['pay'],
    // Sends the new sum after a payment, so the client needn't ask for it.
    counted(server, player, round) {
      server.tell(player, CmdCode.StochasticRechargeBc, { rechargeInfos: [infoOf(server, player, round)] });
    },
    unclaimedToday(server, player, round) {
      const { target, reward } = rowIn(server, round);
      // Uses the same two conditions as the claim below. They have to stay alike, or rewards would
      // be reported that can't be claimed, or the reverse.
      return target <= yuanToday(server, player) && !server.used(player, TAKEN) ? reward : undefined;
    },
    tables: { stochasticRechargeRef: rows },
  },
};

export const handlers: Handlers = {
  [CmdCode.StochasticRechargeInfo]({ activityId }, { server, player }) {
    const round = findRound(server, StochasticRechargeActivity, activityId);
    // An unknown round gives an empty reply here, while a claim goes through `checkRound`.
    return round ? { rechargeInfo: infoOf(server, player, round), days: dayIn(server, round) } : {};
  },

  [CmdCode.StochasticRechargeReward]({ activityId, refId }, call) {
    const { server, player } = call;
    const row = rowIn(server, checkRound(server, StochasticRechargeActivity, activityId));
    // The id has to be that of the current day, so a request for another day's row is refused even
    // if that day's target was reached.
    if (row.refId !== refId) throw error(BAD_REQUEST);
    if (yuanToday(server, player) < row.target) throw error(NOT_DONE);
    if (call.used(TAKEN)) throw error(CLAIMED);
    // Marks the reward as claimed before giving it. A second request then stops at the check
    // above.
    call.use(TAKEN, 1);
    return { reward: call.give(row.reward) };
  },
};

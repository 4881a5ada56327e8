/**
 * Shared code of the two item contests. In these timed activities, players buy special items, use them up for a better
 * rank, and exchange points for rewards.
 */
import { DynamicActivityState } from '../../src/core/defs/DynamicActivityState';
import type { ScoreItem } from '../tables/support/consumeRanks';
import { phaseOf, type Round } from './activities';
import type { Call } from './Call';
import { takenIn } from './contests';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { BAD_REQUEST, USED_UP } from './refusals';

declare global {
  interface Deeds {
    /** Counts the score for using special items in ranking contests, in total and by activity, such as "teas". */
    rankScore: true;
  }
}

export const shopInfo = (server: GameServer, player: Player, round: Round) =>
  Object.entries(takenIn(server, player, round).bought).map(([id, buyCount]) => ({ shopRefId: Number(id), buyCount }));

export const exchangeInfo = (server: GameServer, player: Player, round: Round) =>
  Object.entries(takenIn(server, player, round).exchanged ?? {}).map(([refId, exchangeCount]) => ({
    refId,
    exchangeCount,
  }));

export const find = (goods: readonly ScoreItem[], refId: number) => {
  const row = goods.find((one) => one.refId === refId);
  if (!row) throw error(BAD_REQUEST);
  return row;
};

/** Sells items with which the player can score in the contest. Each item can be bought `amount` times. */
export function buy(call: Call, round: Round, { refId, price, amount }: ScoreItem, count: number) {
  const { bought } = takenIn(call.server, call.player, round);
  const buyCount = (bought[refId] ?? 0) + count;
  if (buyCount > amount) throw error(USED_UP);
  if (price) call.take(price, count);
  bought[refId] = buyCount;
  return { shopInfo: { shopRefId: refId, buyCount }, reward: call.give([[refId, count]]) };
}

/** Uses up the player's special items, and returns the contest score that they add. */
export function use(call: Call, { activityId }: Round, { refId, score }: ScoreItem, count: number) {
  call.take([[refId, count]]);
  call.server.count(call.player, 'rankScore', score * count, activityId.replace(/_\d+$/, ''));
  return score * count;
}

interface Exchange {
  type: number;
  sort: number;
  reward: string;
  count: number;
}

/**
 * Checks and counts an exchange of points for a reward. `key` consists of the `type` and `sort` of the reward's data
 * row, such as "1_3".
 */
export function exchange<Row extends Exchange>(
  call: Call,
  round: Round,
  rows: readonly Row[],
  key: string,
  count: number,
) {
  const row = rows.find(({ type, sort }) => `${type}_${sort}` === key);
  if (!row) throw error(BAD_REQUEST);
  const taken = takenIn(call.server, call.player, round);
  taken.exchanged ??= {};
  const exchangeCount = (taken.exchanged[key] ?? 0) + count;
  if (exchangeCount > row.count) throw error(USED_UP);
  taken.exchanged[key] = exchangeCount;
  return { row, exchangeInfo: { refId: key, exchangeCount } };
}

/** Returns true if the player can still buy the special item whose price is in coins. */
export function hasBargain(server: GameServer, player: Player, round: Round, goods: readonly ScoreItem[]) {
  if (phaseOf(server, round) !== DynamicActivityState.ongoing) return false;
  const { bought } = takenIn(server, player, round);
  const row = goods.find(({ price }) => price.startsWith('1_100001_'));
  return !!row && (bought[row.refId] ?? 0) < row.amount;
}

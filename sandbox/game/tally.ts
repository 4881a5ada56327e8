/** Counts players' actions, and saves values such as their power, for tasks, leaderboards and activities. */
import { each } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';

type Kind = Deed | Figure;

const tally = (server: GameServer, player: Player) =>
  server.stateOf<Record<string, number>>(player, 'tally', () => ({}));

const keyOf = (kind: Kind, detail?: number | string) => (detail === undefined ? kind : `${kind} ${detail}`);

/**
 * Returns the player's total for one kind of action or value, such as spent items. With a detail, such as an item ID,
 * returns only the part for this detail.
 */
export function sum(server: GameServer, player: Player, kind: Kind, detail?: number | string): number {
  return tally(server, player)[keyOf(kind, detail)] ?? 0;
}

export function add(server: GameServer, player: Player, kind: Kind, amount: number, detail?: number | string) {
  if (!amount) return;
  const sums = tally(server, player);
  for (const key of new Set([keyOf(kind), keyOf(kind, detail)])) sums[key] = (sums[key] ?? 0) + amount;
  // Only what real players do is reported to the features.
  if (!player.openId) return;
  for (const onCount of each('onCount')) onCount(server, player, kind, amount, detail);
}

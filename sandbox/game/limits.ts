/**
 * Counts how often players do things that are limited per day, week or month. When a new period begins, the count is 0
 * again.
 */
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { USED_UP } from './refusals';
import { dayOf, monthOf, weekOf } from './serverZone';

export type Period = keyof typeof periods;

const periods = { day: dayOf, week: weekOf, month: monthOf, ever: () => 0 };

interface Use {
  period: number;
  count: number;
}

/**
 * Returns how often the player did something in the day, week or month that contains `time`. Only the count of the
 * latest such period is stored.
 */
export function used(server: GameServer, player: Player, name: string, period: Period, time = server.now()): number {
  const use = uses(server, player)[name];
  return use?.period === periods[period](time) ? use.count : 0;
}

/** Adds to a count, or refuses the request if the limit would be exceeded. */
export function use(server: GameServer, player: Player, name: string, limit: number, period: Period, times: number) {
  const count = used(server, player, name, period) + times;
  if (count > limit) throw error(USED_UP);
  uses(server, player)[name] = { period: periods[period](server.now()), count };
  return count;
}

/**
 * Deletes counts for things that no longer exist, such as closed activity rounds. A count's name contains the id of
 * such a thing as one of its words. `isGone` returns true for this word.
 */
export function forgetUses(server: GameServer, player: Player, isGone: (word: string) => boolean) {
  const counts = uses(server, player);
  for (const name of Object.keys(counts)) if (name.split(' ').some(isGone)) delete counts[name];
}

const uses = (server: GameServer, player: Player) => server.stateOf<Record<string, Use>>(player, 'limits', () => ({}));

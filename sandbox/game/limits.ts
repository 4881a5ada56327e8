/** How often a player did something today, this week or this month: counts that begin anew by themselves. */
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

/** Of a period that is over only what was counted last is known. */
export function used(server: GameServer, player: Player, name: string, period: Period, time = server.now()): number {
  const use = uses(server, player)[name];
  return use?.period === periods[period](time) ? use.count : 0;
}

/** Counts so many times more, or refuses the request when that is past the limit. */
export function use(server: GameServer, player: Player, name: string, limit: number, period: Period, times: number) {
  const count = used(server, player, name, period) + times;
  if (count > limit) throw error(USED_UP);
  uses(server, player)[name] = { period: periods[period](server.now()), count };
  return count;
}

/** Drops what was counted for something that is gone, as a word of the count's name tells. */
export function forgetUses(server: GameServer, player: Player, isGone: (word: string) => boolean) {
  const counts = uses(server, player);
  for (const name of Object.keys(counts)) if (name.split(' ').some(isGone)) delete counts[name];
}

const uses = (server: GameServer, player: Player) => server.stateOf<Record<string, Use>>(player, 'limits', () => ({}));

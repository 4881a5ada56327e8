/**
 * Values of players for leaderboards and player cards, such as power. Simulated players get values that fit their
 * level.
 */
import type { GameServer } from './GameServer';
import type { Figure } from './kinds';
import type { Player } from './Player';
import { figuresOf } from './talents';

/**
 * Typical power, income and other values for each player level. New players reach similar values in their first hour.
 */
const typical: Partial<Record<Figure, (level: number) => number>> = {
  power: (level) => 250 + 110 * level,
  income: (level) => 70 * level * level,
  clothes: (level) => 56 + 6 * level,
  charm: (level) => 3 * level * level,
  intimacy: (level) => (level < 4 ? 0 : 25 * (level - 3)),
  vehicleScore: (level) => (level < 6 ? 0 : 180 * (level - 5)),
  petPower: (level) => (level < 8 ? 0 : 140 * (level - 7)),
};

/** Returns a value of a player, such as power or income. */
export function standing(server: GameServer, player: Player, figure: Figure): number {
  if (figure === 'income') return server.income(player);
  const own = server.sum(player, figure);
  if (player.openId || (figure === 'power' && own)) return own;
  if (figure === 'power') return powerOf(server, player);
  return Math.max(own, roughly(player, figure));
}

/**
 * Estimates a simulated player's power, income or other value from their level. Players of the same level differ a
 * little.
 */
export function roughly({ playerId, level }: Player, figure: Figure) {
  const luck = 0.85 + ((playerId * 37) % 31) / 100;
  return Math.floor((typical[figure]?.(level) ?? 0) * luck);
}

/**
 * Power of simulated players, by player ID and level. It can be cached for all servers, because simulated players never
 * train their talents.
 */
const powers = new Map<string, number>();

function powerOf(server: GameServer, player: Player) {
  const name = `${player.playerId} ${player.level}`;
  const reckoned = () => [...figuresOf(server, player).values()].reduce((sum, { power }) => sum + power, 0);
  const power = powers.get(name) ?? reckoned();
  powers.set(name, power);
  server.figure(player, 'power', power);
  return power;
}

/** How long simulated players count as online after each of their actions. */
const AROUND = 15 * 60_000;

export function isThere(server: GameServer, { openId, playerId, lastSeenTime }: Player) {
  return openId ? server.isOnline(playerId) : !!lastSeenTime && server.now() - lastSeenTime < AROUND;
}

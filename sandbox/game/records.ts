/**
 * The highest power and income that each player has ever had. In contests for the growth of power or income, only
 * growth above these records counts.
 */
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';

export type GrowingFigure = 'power' | 'income';

const growing: readonly (Deed | Figure)[] = ['power', 'income'] satisfies GrowingFigure[];
export const isGrowing = (kind: Deed | Figure): kind is GrowingFigure => growing.includes(kind);

const recordsOf = (server: GameServer, player: Player) =>
  server.stateOf<Partial<Record<GrowingFigure, number>>>(player, 'records', () => ({}));

export const mostOf = (server: GameServer, player: Player, figure: GrowingFigure) =>
  Math.max(recordsOf(server, player)[figure] ?? 0, server.sum(player, figure));

/**
 * Updates the player's highest power or income, and returns by how much it has grown. The first value doesn't count as
 * growth.
 */
export function growthOf(server: GameServer, player: Player, figure: GrowingFigure) {
  const records = recordsOf(server, player);
  const now = server.sum(player, figure);
  const before = records[figure] ?? now;
  records[figure] = Math.max(before, now);
  return records[figure] - before;
}

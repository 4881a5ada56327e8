/** The most that players ever had of what can shrink again. */
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Deed, Figure } from '../kinds';
import type { Player } from '../Player';

/**
 * Stores a peak per player for these kinds only, raised whenever one of them is counted.
 */
const KEPT: readonly (Deed | Figure)[] = ['power', 'income'];

const recordsOf = (server: GameServer, player: Player) =>
  server.stateOf<Partial<Record<Deed | Figure, number>>>(player, 'records', () => ({}));

/**
 * Also looks at the current figure, so the result is right even before a new peak is stored: 500
 * stored and 420 now gives 500.
 */
export const mostOf = (server: GameServer, player: Player, figure: Figure) =>
  Math.max(recordsOf(server, player)[figure] ?? 0, server.sum(player, figure));

export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (KEPT.includes(kind)) recordsOf(server, player)[kind] = mostOf(server, player, kind as Figure);
};

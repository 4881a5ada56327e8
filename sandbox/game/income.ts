/** What the player earns while she is there: the features' `income`, by the second. */
import { eItem } from '../../src/core/defs/eItem';
import { each } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

const since = (server: GameServer, player: Player) => server.stateOf(player, 'income', () => ({ time: server.now() }));

/** Coins a minute. */
export function incomeOf(server: GameServer, player: Player) {
  return each('income').reduce((sum, income) => sum + income(player, server), 0);
}

/** From now on the player earns. */
export function startIncome(server: GameServer, player: Player) {
  since(server, player).time = server.now();
}

/** Puts what came in meanwhile into the bag. The client counts it by itself. */
export function collectIncome(server: GameServer, player: Player) {
  if (!server.isOnline(player.playerId)) return;
  const start = since(server, player);
  const seconds = Math.floor((server.now() - start.time) / 1000);
  start.time += seconds * 1000;
  player.items[eItem.DOLLAR] =
    (player.items[eItem.DOLLAR] ?? 0) + Math.floor((seconds * incomeOf(server, player)) / 60);
}

/**
 * Coins that players earn every minute, even while they are away, mostly with their shops. Features that earn coins
 * export `income`.
 */
import type { PlayerIdentityRef } from '../../src/core/config/PlayerIdentityRefMgr';
import { Hour, Minute, Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { table } from '../tables';
import { each } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { reckon } from './reckon';

const since = (server: GameServer, player: Player) => server.stateOf(player, 'income', () => ({ time: server.now() }));

/** Returns the player's income in coins per minute. */
export function incomeOf(server: GameServer, player: Player) {
  return reckon(player, 'income', () => each('income').reduce((sum, income) => sum + income(player, server), 0));
}

const ranks = table<PlayerIdentityRef>('PlayerIdentityRef');

/**
 * Runs at login. Gives the coins that the player has earned while away, for at most the number of hours that the
 * player's merchant rank (`identityRefId`) allows.
 */
export function startIncome(server: GameServer, player: Player) {
  const away = player.lastSeenTime ? server.now() - player.lastSeenTime : 0;
  const rank = ranks.find(({ identityRefId }) => identityRefId === player.identityRefId);
  const most = Math.floor(((rank?.lastOfflineTime ?? 0) * Second) / Hour) * Hour;
  earn(player, incomeOf(server, player) * Math.floor(Math.min(away, most) / Minute));
  since(server, player).time = server.now();
}

function earn(player: Player, coins: number) {
  player.items[eItem.DOLLAR] = (player.items[eItem.DOLLAR] ?? 0) + Math.floor(coins);
}

/**
 * Gives the player the coins that they have earned since the last call. Sends no push, because the client calculates
 * the same coins by itself.
 */
export function collectIncome(server: GameServer, player: Player) {
  if (!server.isOnline(player.playerId)) return;
  const start = since(server, player);
  const seconds = Math.floor((server.now() - start.time) / 1000);
  start.time += seconds * 1000;
  earn(player, (seconds * incomeOf(server, player)) / 60);
}

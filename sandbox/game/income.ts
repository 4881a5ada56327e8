/** What the player earns while she is there: the features' `income`, by the second. */
import type { PlayerIdentityRef } from '../../src/core/config/PlayerIdentityRefMgr';
import { Hour, Minute, Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { table } from '../tables';
import { each } from './allFeatures';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { reckon } from './reckon';

const since = (server: GameServer, player: Player) => server.stateOf(player, 'income', () => ({ time: server.now() }));

/** Coins a minute. */
export function incomeOf(server: GameServer, player: Player) {
  return reckon(player, 'income', () => each('income').reduce((sum, income) => sum + income(player, server), 0));
}

const ranks = table<PlayerIdentityRef>('PlayerIdentityRef');

/** The player is there from now on, and has what her shops earned while she was away: whole hours at most, as her rank allows. */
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

/** Puts what came in meanwhile into the bag. The client counts it by itself. */
export function collectIncome(server: GameServer, player: Player) {
  if (!server.isOnline(player.playerId)) return;
  const start = since(server, player);
  const seconds = Math.floor((server.now() - start.time) / 1000);
  start.time += seconds * 1000;
  earn(player, (seconds * incomeOf(server, player)) / 60);
}

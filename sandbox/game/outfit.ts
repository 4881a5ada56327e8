/** Players who don't begin at the beginning: for tests, sample pictures and whoever looks around. */
import type { PlayerLevelRef } from '../../src/core/config/PlayerLevelRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import { table } from '../tables';
import type { GameServer } from './GameServer';

export interface Outfit {
  level?: number;
  /** How many she owns of each item, by its id; of others she has what a new account has. */
  items?: Record<number, number>;
}

/** Gives an account's role this level and these items; a new account gets a role. */
export function outfit(server: GameServer, openId: string, { level, items = {} }: Outfit) {
  const player = server.world.byOpenId(openId) ?? server.newPlayer(openId);
  const owned = level ? { [eItem.RENOWN]: renownOf(level), ...items } : items;
  for (const [refId, count] of Object.entries(owned)) server.stack(player, +refId, count - (player.items[+refId] ?? 0));
  if (level) {
    player.level = level;
    server.figure(player, 'level', level);
  }
  return player;
}

/** What leads to a level. */
function renownOf(level: number) {
  const before = table<PlayerLevelRef>('PlayerLevelRef').find((row) => row.level === level - 1);
  return before?.targetRenown ?? 0;
}

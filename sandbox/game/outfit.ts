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
  const owned = Object.entries({ ...(level && { [eItem.RENOWN]: renownOf(level) }), ...items });
  const wrong = owned.find(([refId, count]) => !Number(refId) || !Number.isSafeInteger(count) || count < 0);
  if (wrong) throw new Error(`nobody can own ${wrong.join(' × ')}`);
  const player = server.world.byOpenId(openId) ?? server.newPlayer(openId);
  for (const [refId, count] of owned) server.stack(player, Number(refId), count - (player.items[Number(refId)] ?? 0));
  if (level) {
    player.level = level;
    server.figure(player, 'level', level);
  }
  return player;
}

/** What leads to a level. */
function renownOf(level: number) {
  const rows = table<PlayerLevelRef>('PlayerLevelRef');
  if (!rows.some((row) => row.level === level)) throw new Error(`there is no level ${level}`);
  return rows.find((row) => row.level === level - 1)?.targetRenown ?? 0;
}

/** Sets the level and items of a player, for tests, sample pictures and the test console. */
import type { PlayerLevelRef } from '../../src/core/config/PlayerLevelRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import { table } from '../tables';
import type { GameServer } from './GameServer';

export interface Outfit {
  level?: number;
  /** How many of each item the player will own, by item id. Other items don't change. */
  items?: Record<number, number>;
}

/** Sets the level and items of an account's player. Creates the player if there is none. */
export function outfit(server: GameServer, openId: string, { level, items = {} }: Outfit) {
  const owned = Object.entries({ ...(level && { [eItem.RENOWN]: renownOf(level) }), ...items });
  const wrong = owned.find(([refId, count]) => !Number(refId) || !Number.isSafeInteger(count) || count < 0);
  if (wrong) throw new Error(`invalid item or count: ${wrong.join(' × ')}`);
  const player = server.world.byOpenId(openId) ?? server.newPlayer(openId);
  for (const [refId, count] of owned) server.stack(player, Number(refId), count - (player.items[Number(refId)] ?? 0));
  if (level) {
    player.level = level;
    server.figure(player, 'level', level);
  }
  return player;
}

/** Returns the renown that is needed for a level. */
function renownOf(level: number) {
  const rows = table<PlayerLevelRef>('PlayerLevelRef');
  if (!rows.some((row) => row.level === level)) throw new Error(`the level ${level} does not exist`);
  return rows.find((row) => row.level === level - 1)?.targetRenown ?? 0;
}

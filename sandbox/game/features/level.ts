/** Server side of the player's level. It rises with the player's renown (声望), which is never spent. */
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Feature } from '../Feature';

/**
 * Table rows, keyed by level, decide how far a gain of renown raises the player, who is told once
 * however many levels it brings.
 */
const levels = new Map(table<PlayerLevelRef>('PlayerLevelRef').map((row) => [row.level, row]));

export const record: Feature['record'] = ({ level }) => ({ level });

export const goods: Feature['goods'] = {
  [eItem.RENOWN](server, player, refId, count) {
    server.stack(player, refId, count);
    const oldLevel = player.level;
    // The threshold comes from the row of the current level, and the climb ends where the table
    // has no next level.
    while (levels.has(player.level + 1) && player.items[refId] >= (levels.get(player.level)?.targetRenown ?? 0))
      player.level++;
    if (player.level === oldLevel) return;
    server.tell(player, CmdCode.LevelUpBc, { oldLevel, newLevel: player.level });
    server.figure(player, 'level', player.level);
  },
};

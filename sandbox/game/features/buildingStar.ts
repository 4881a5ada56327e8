/**
 * Server side of fame, a score that players raise with outfit duels in the star tower (造星楼). Handles fame levels, their
 * rewards, and the leaderboard.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { BuildingStarLevelRef } from '../../../src/model/buildingStar/BuildingStarLevelRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdRankType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLAIMED, CLOSED, NOT_DONE } from '../refusals';
import { isOpen } from './funcOpen';

const UNKNOWN = 9878;
const FAME = eItem.ZI_MING;

interface Fame {
  /**
   * Level 1 is the start. For players with an `openId`, this rises only through level-up requests,
   * so it can lag behind what their points would allow.
   */
  level: number;
  /** Fame levels whose reward the player has claimed. */
  rewards: number[];
}

const levels = table<BuildingStarLevelRef>('BuildingStarLevelRef');

/** Returns a player's fame points. For simulated players, they are calculated from the player's level. */
const pointsOf = ({ openId, items, level, playerId }: Player) =>
  openId ? (items[FAME] ?? 0) : Math.floor((level * level * (30 + (playerId % 17))) / 10);

/**
 * With an `openId`, the player's fame comes from `stateOf`, and the handlers below change that
 * object in place. Without one, each call builds a new object, so changes to it would be lost.
 */
export function fameOf(server: GameServer, player: Player): Fame {
  if (player.openId) return server.stateOf<Fame>(player, 'fame', () => ({ level: 1, rewards: [] }));
  const points = pointsOf(player);
  // `findLast` needs rows in ascending order of `needCount`. For example, level 10 and `playerId`
  // 20 give floor(100 * 33 / 10) = 330 points, which reach a row that needs 330 but not one that
  // needs 331.
  return { level: levels.findLast(({ needCount }) => needCount <= points)?.refId ?? 1, rewards: [] };
}

export const boards: Feature['boards'] = { [CmdRankType.popularity]: (_, player) => pointsOf(player) };

export const known: Feature['known'] = (server, player) => ({ popularityLevel: fameOf(server, player).level });

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.BuildingStar)) throw error(CLOSED);
  return fameOf(server, player);
}

export const handlers: Handlers = {
  [CmdCode.BuildingStarLevelUp](_, call) {
    const fame = opened(call);
    const next = levels.find(({ refId }) => refId === fame.level + 1);
    // Points are compared but not spent, and each request raises the level by one. At the highest
    // level there is no next row, which is refused with the same code as too few points.
    if (!next || pointsOf(call.player) < next.needCount) throw error(UNKNOWN);
    fame.level = next.refId;
    return { popularityLevel: fame.level };
  },

  [CmdCode.BuildingStarLevelReward]({ levelRewardRefId = 0 }, call) {
    const fame = opened(call);
    const row = levels.find(({ refId }) => refId === levelRewardRefId);
    // Rewards of lower levels stay claimable, in any order.
    if (!row || row.refId > fame.level) throw error(NOT_DONE);
    if (fame.rewards.includes(row.refId)) throw error(CLAIMED);
    fame.rewards.push(row.refId);
    return { levelRewardRefIds: fame.rewards, reward: call.give(row.reward) };
  },
};

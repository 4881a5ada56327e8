/** Returns the basic data about a player, such as name and level, that every reply about players contains. */
import type { Player } from './Player';

export function introduce({ playerId, serverId, nickname, level, vipLevel, identityRefId, personality }: Player) {
  return { playerId, serverId, nickname, level, vipLevel, identityRefId, playerPersonality: personality };
}

/** Returns the fields with which every description of a player begins. */
import type { Player } from './Player';

export function introduce({ playerId, serverId, nickname, level, vipLevel, identityRefId, personality }: Player) {
  return { playerId, serverId, nickname, level, vipLevel, identityRefId, playerPersonality: personality };
}

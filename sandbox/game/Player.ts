/** Data of one player on the sandbox's game server. Must be plain data, so that it can be saved to a file. */
import type { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

export interface Player {
  playerId: number;
  /** Id of the account; empty for simulated players. */
  openId: string;
  nickname: string;
  gender: number;
  level: number;
  vipLevel: number;
  serverId: number;
  /** Merchant rank (a step of the player's career): id of a row in `PlayerIdentityRef`. */
  identityRefId: number;
  /** Portrait, portrait frame, speech bubble and title that the player has chosen. */
  personality: { type: CmdPlayerPersonalityType; refId: number }[];
  registerTime: number;
  /** When the player last sent a request. */
  lastSeenTime: number;
  /** How many of each item the player owns, by item id. Includes currencies such as coins. */
  items: Record<number, number>;
  /** Data that each feature stores for the player, by the feature's name. */
  features: Record<string, any>;
}

export function newPlayer(playerId: number, openId: string, now: number): Player {
  return {
    playerId,
    openId,
    nickname: `掌柜${playerId}`,
    gender: 1,
    level: 1,
    vipLevel: 0,
    serverId: 1,
    identityRefId: 1,
    personality: [],
    registerTime: now,
    lastSeenTime: 0,
    items: {},
    features: {},
  };
}

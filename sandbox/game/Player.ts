/** A role on the stand-in server: plain data, so that it can be kept in a file. */
import type { CmdPlayerPersonalityType } from '../../src/runtime/net/protocol/enums';

export interface Player {
  playerId: number;
  /** Empty for the town's own people. */
  openId: string;
  nickname: string;
  gender: number;
  level: number;
  vipLevel: number;
  serverId: number;
  /** Her rank, a row of PlayerIdentityRef. */
  identityRefId: number;
  /** The portrait, frame, chat bubble and title that she shows. */
  personality: { type: CmdPlayerPersonalityType; refId: number }[];
  registerTime: number;
  /** When the player last asked for anything. */
  lastSeenTime: number;
  /** How many of each item, currencies among them. */
  items: Record<number, number>;
  /** What each feature keeps, by the feature's name. */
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

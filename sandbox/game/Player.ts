/** A role on the stand-in server: plain data, so that it can be kept in a file. */

export interface Player {
  playerId: number;
  openId: string;
  nickname: string;
  gender: number;
  level: number;
  vipLevel: number;
  registerTime: number;
  /** When the player last asked for anything. */
  lastSeenTime: number;
  /** How many of each item, currencies among them. */
  items: Record<number, number>;
  /** What each feature keeps, by the feature's name. */
  features: Record<string, any>;
}

export function newPlayer(playerId: number, openId: string, gender: number, now: number): Player {
  return {
    playerId,
    openId,
    nickname: `掌柜${playerId}`,
    gender,
    level: 1,
    vipLevel: 0,
    registerTime: now,
    lastSeenTime: 0,
    items: {},
    features: {},
  };
}

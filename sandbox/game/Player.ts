/** A role on the stand-in server: plain data, so that it can be kept in a file. */
import { eItem } from '../../src/core/defs/eItem';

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

const START_ITEMS = {
  [eItem.DOLLAR]: 20_000,
  [eItem.DIAMONDS]: 500,
  [eItem.GOLD]: 1_000,
  [eItem.PHYSICAL]: 60,
  [eItem.SOUL_JADE]: 30,
  // In hundredths.
  [eItem.GOD_JADE]: 800,
  200011: 5,
  200012: 2,
  200118: 3,
};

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
    items: { ...START_ITEMS },
    features: {},
  };
}

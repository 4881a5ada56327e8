/** Server side of online time rewards (在线奖励): players claim them for the time spent in the game today. */
import { Minute } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { OnlinerewardsRef } from '../../../src/model/onlineRewards/OnlinerewardsRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { onlineTime, timeOfDay } from '../onlineTime';
import type { Player } from '../Player';
import { CLOSED, NOTHING_READY } from '../refusals';
import { dayOf } from '../serverZone';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts how often the player has claimed rewards for the time spent in the game. */
    onlineReward: true;
  }
}

const rows = table<OnlinerewardsRef>('OnlinerewardsRef');

interface Taken {
  day: number;
  refIds: number[];
  /** Rewards that the player has claimed a second time, which needs a certain VIP level. */
  vipRefIds: number[];
}

export const handlers: Handlers = {
  [CmdCode.OnlineRewardInfo]: (_, { server, player, now }) => takenOn(server, player, dayOf(now)),

  [CmdCode.OnlineRewardGet](_, call) {
    const { player, server } = call;
    if (!isOpen(server, player, eFnId.Onlinerewards)) throw error(CLOSED);
    const taken = takenOn(server, player, dayOf(call.now));
    const { refIds, vipRefIds } = taken;
    const { own, vip } = ready(player, onlineTime(server, player), taken);
    if (!own.length && !vip.length) throw error(NOTHING_READY);
    refIds.push(...own.map(({ refId }) => refId));
    vipRefIds.push(...vip.map(({ refId }) => refId));
    server.count(player, 'onlineReward');
    return { refIds, vipRefIds, reward: call.give(goodsOf([...own, ...vip])) };
  },
};

export const missed: Feature['missed'] = {
  [eFnId.Onlinerewards](server, player, end) {
    const { own, vip } = ready(player, timeOfDay(server, player, end), takenOn(server, player, dayOf(end)));
    return goodsOf([...own, ...vip]);
  },
};

const goodsOf = (taken: readonly OnlinerewardsRef[]) => taken.map(({ reward }) => reward).join(',');

/** Returns what the player can claim after this many milliseconds in the game: normal rewards, and those for VIPs. */
function ready({ vipLevel }: Player, time: number, { refIds, vipRefIds }: Taken) {
  const reached = rows.filter(({ onlineminute }) => onlineminute * Minute <= time);
  return {
    own: reached.filter(({ refId }) => !refIds.includes(refId)),
    vip: reached.filter((row) => row.vipLevel <= vipLevel && !vipRefIds.includes(row.refId)),
  };
}

function takenOn(server: GameServer, player: Player, day: number) {
  const nothing = (): Taken => ({ day, refIds: [], vipRefIds: [] });
  const taken = server.stateOf(player, 'onlineReward', nothing);
  if (taken.day !== day) Object.assign(taken, nothing());
  return taken;
}

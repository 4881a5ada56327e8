/** Rewards for the time that a player spends in the game each day; guests of honour get them twice. */

import { Minute } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { OnlinerewardsRef } from '../../../src/model/onlineRewards/OnlinerewardsRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { error } from '../GameError';
import { onlineTime } from '../onlineTime';
import { dayOf } from '../serverZone';
import { isOpen } from './funcOpen';

const CLOSED = 103;
const NOTHING_READY = 2511;

const rows = table<OnlinerewardsRef>('OnlinerewardsRef');

export const handlers: Handlers = {
  [CmdCode.OnlineRewardInfo]: (_, call) => takenToday(call),

  [CmdCode.OnlineRewardGet](_, call) {
    const { player, server } = call;
    if (!isOpen(server, player, eFnId.Onlinerewards)) throw error(CLOSED);
    const { refIds, vipRefIds } = takenToday(call);
    const reached = rows.filter(({ onlineminute }) => onlineminute * Minute <= onlineTime(server, player));
    const own = reached.filter(({ refId }) => !refIds.includes(refId));
    const vip = reached.filter(({ refId, vipLevel }) => vipLevel <= player.vipLevel && !vipRefIds.includes(refId));
    if (!own.length && !vip.length) throw error(NOTHING_READY);
    refIds.push(...own.map(({ refId }) => refId));
    vipRefIds.push(...vip.map(({ refId }) => refId));
    server.count(player, 'onlineReward');
    return { refIds, vipRefIds, reward: call.give([...own, ...vip].map(({ reward }) => reward).join(',')) };
  },
};

function takenToday(call: Call) {
  const nothing = (): { day: number; refIds: number[]; vipRefIds: number[] } => ({
    day: dayOf(call.now),
    refIds: [],
    vipRefIds: [],
  });
  const taken = call.state('onlineReward', nothing);
  if (taken.day !== dayOf(call.now)) Object.assign(taken, nothing());
  return taken;
}

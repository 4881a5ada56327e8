/**
 * Server side of missed rewards: keeps the daily rewards that players haven't claimed, so that they can still get them.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdRetrieveVO } from '../../../src/gen/proto/retrieve_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { stackOf } from '../../tables/support/stacks';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { CLOSED, NOTHING_READY } from '../refusals';
import { dayOf, startOfDay } from '../serverZone';
import { isOpen } from './funcOpen';

/** For how many days players can still claim a missed reward. */
const DAYS = 3;

interface Missed {
  fnId: number;
  day: number;
  goods: string;
}

const { rewardRecovery } = eFnId;

const missedOf = (server: GameServer, player: Player) => server.stateOf<Missed[]>(player, 'retrieve', () => []);

export const handlers: Handlers = {
  [CmdCode.RetrieveInfo]: (_, { server, player }) => ({ list: recordsOf(missedOf(server, player)) }),

  [CmdCode.RetrieveGet](_, call) {
    const { server, player } = call;
    if (!isOpen(server, player, rewardRecovery)) throw error(CLOSED);
    const missed = missedOf(server, player);
    if (!missed.length) throw error(NOTHING_READY);
    return { rewards: call.give(stacksOf(missed.splice(0))) };
  },
};

/**
 * Stores the rewards that players didn't claim yesterday, so that they can still get them. Runs before the features
 * reset their data for the new day.
 */
export const hourly: Feature['hourly'] = (server, hour) => {
  if (hour !== 0) return;
  const today = dayOf(server.now());
  const end = startOfDay(today) - 1;
  const features = each('missed').flatMap((missed) => Object.entries(missed));
  for (const player of server.world.players) {
    const missed = missedOf(server, player);
    const kept = missed.filter(({ day }) => day >= today - DAYS);
    missed.splice(0, missed.length, ...kept);
    if (!player.openId || !isOpen(server, player, rewardRecovery)) continue;
    for (const [fnId, goodsOn] of features) {
      const goods = isOpen(server, player, Number(fnId)) && goodsOn(server, player, end);
      if (goods) missed.push({ fnId: Number(fnId), day: today - 1, goods });
    }
  }
};

function recordsOf(missed: readonly Missed[]): Init<CmdRetrieveVO>[] {
  return [...new Set(missed.map(({ fnId }) => fnId))].map((fnId) => {
    const days = missed.filter((day) => day.fnId === fnId);
    return { fnId, days: days.length, rewards: stacksOf(days).map(([refId, count]) => itemRecord(refId, count)) };
  });
}

/** Adds up the unclaimed rewards in `missed`, and returns the number of each item. */
function stacksOf(missed: readonly Missed[]) {
  const sums = new Map<number, number>();
  for (const item of missed.flatMap(({ goods }) => goods.split(','))) {
    const [refId, count] = stackOf(item);
    sums.set(refId, (sums.get(refId) ?? 0) + count);
  }
  return [...sums];
}

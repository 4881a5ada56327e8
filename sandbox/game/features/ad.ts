/**
 * Server side of advertisement rewards (财神赐福): players get a reward for each advertisement that they watch to the end,
 * up to a daily limit.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdAdRewardVO } from '../../../src/gen/proto/adReward_pb';
import type { ADRewardRef } from '../../../src/model/ad/ADRewardRefMgr';
import type { AdRef } from '../../../src/model/ad/AdRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, USED_UP } from '../refusals';

const NOT_ENOUGH = 2321;

/** Item that the player gets for watching an advertisement, by the advertisement's ID in `ADRewardRef`. */
const uses: Record<number, eItem> = { 2: eItem.INJECTION_NUM, 7: eItem.BargainNum };

/**
 * Time of the last rewarded advertisement, by its ID. `AdRewardWatch` writes straight into this
 * object, and an ID has no entry until its first reward.
 */
const lastOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'adRewards', () => ({}));
/**
 * Counter for `AdWatch` and the rewards of `AdGetReward`. It is separate from the counters that
 * `useOf` names for each advertisement.
 */
const watched = 'ad';
const useOf = (refId: number) => `ad ${refId}`;
/**
 * The required count identifies a reward, so the row for 3 advertisements uses the counter "ad
 * reward 3".
 */
const claimOf = ({ count }: AdRef) => `ad reward ${count}`;

/**
 * Needs only the server and the player, so that `daily`, which has no `Call`, can use it too.
 */
const recordOf = ({ server, player }: Pick<Call, 'server' | 'player'>, refId: number): Init<CmdAdRewardVO> => ({
  refId,
  dailyCount: server.used(player, useOf(refId)),
  lastReward: BigInt(lastOf(server, player)[refId] ?? 0),
});

/** Sends the client the new counts of watched advertisements at midnight, because it doesn't reset them by itself. */
export const daily: Feature['daily'] = (server, player) => {
  // Advertisements without an entry were never rewarded, so they have no count to refresh.
  for (const refId of Object.keys(lastOf(server, player)).map(Number)) {
    server.tell(player, CmdCode.AdRewardBc, { vo: recordOf({ server, player }, refId) });
  }
};

export const handlers: Handlers = {
  [CmdCode.AdRewardInfo]: (_, call) => ({ list: Object.keys(uses).map((refId) => recordOf(call, Number(refId))) }),

  [CmdCode.AdRewardWatch]({ refId = 0 }, call) {
    const row = table<ADRewardRef>('ADRewardRef').find((row) => row.refId === refId);
    // An unknown ID is refused in the same way as an advertisement that isn't open.
    if (row?.open !== 1) throw error(BAD_REQUEST);
    const last = lastOf(call.server, call.player);
    // rewardCd is in seconds: with 60, the next reward is possible 60,000 ms after the last one.
    if (call.now < (last[refId] ?? 0) + row.rewardCd * Second) throw error(USED_UP);
    // Counted before the time is stored and the item given, so a refusal here changes neither.
    call.use(useOf(refId), row.countLimit);
    last[refId] = call.now;
    return { vo: recordOf(call, refId), reward: call.give([[uses[refId], 1]]) };
  },

  [CmdCode.AdInfo]: (_, call) => ({
    count: call.used(watched),
    rewardCount: table<AdRef>('AdRef')
      .filter((row) => call.used(claimOf(row)))
      .map(({ count }) => count),
  }),

  [CmdCode.AdWatch](_, call) {
    call.use(watched, constant('ADCount'));
    return { count: call.used(watched), reward: call.give(constantText('ADReward')) };
  },

  [CmdCode.AdGetReward]({ countRefId = 0 }, call) {
    // Despite its name, countRefId is compared with the row's count of advertisements, not with a
    // row id.
    const row = table<AdRef>('AdRef').find(({ count }) => count === countRefId);
    if (!row) throw error(BAD_REQUEST);
    // With a row for 3 advertisements, a player who has watched 2 is refused here. Watching
    // doesn't use up the count, so one total serves several rewards.
    if (call.used(watched) < row.count) throw error(NOT_ENOUGH);
    if (call.used(claimOf(row))) throw error(CLAIMED);
    call.use(claimOf(row), 1);
    return { countRefId, reward: call.give(row.reward) };
  },
};

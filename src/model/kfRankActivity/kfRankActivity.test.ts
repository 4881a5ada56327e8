/**
 * Tests of a cross-server contest (跨服冲榜), from its start to the rewards for the player's rank and their server's rank.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { recordOf, roundsOf } from '../../../sandbox/game/activities';
import { addFeature } from '../../../sandbox/game/allFeatures';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Hour } from '../../core/defs/Constants';
import { eItem } from '../../core/defs/eItem';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, CmdKfRankType } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import { leavings } from '../../testing/leavings';
import type { TestPlayer } from '../../testing/TestPlayer';
import { RankStageRewardProxy } from '../rankActivity/RankStageRewardProxy';
import { KFChallengeRankListVO } from './KFChallengeRankListVO';
import { KFChallengeRankProxy } from './KFChallengeRankProxy';

const POWER = CmdKfRankType.kfActivityPower;
const { KFTypePerson, KFTypeServer } = KFChallengeRankProxy;
/**
 * Filled by the feature below, which is registered once for all tests. It has to be emptied before
 * each test, or winners from an earlier test would still be in it.
 */
const ends: string[] = [];
addFeature('crier', {
  contestEnded(_, { activityId }, places) {
    // Other contests end in the sandbox too, so only ids that begin with `serversPower` count.
    // `places[0]` is the winner.
    if (activityId.startsWith('serversPower')) ends.push(places[0].player.nickname);
  },
});

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // Empties the array in place, because the feature above keeps pushing into this same array.
  ends.length = 0;
  ({ player, server } = await game({ player: { level: 8, items: { [eItem.DIAMONDS]: 500 } } }));
});

/**
 * Looks the contest up again at each call. After the next contest has started, the same call
 * returns that one, with another `activityId`.
 */
const contest = () => KFChallengeRankProxy.re.getDynamicActivityRank(POWER)!;
const board = () => KFChallengeRankProxy.re.getRankInfo(POWER);

/**
 * Sets the power to the current sum plus `power`, so repeated calls add up. The wait lets the new
 * score reach the leaderboard before a test reads it.
 */
async function gain(power: number) {
  const her = player.record;
  server.figure(her, 'power', server.sum(her, 'power') + power);
  await player.wait(800);
}

it('ranks players of three servers, and gives each reward once after the contest has ended', async () => {
  const { re } = KFChallengeRankProxy;
  const { activityId } = contest();
  await player.wait(Hour);
  await gain(1);
  expect(new Set(board()?.personList.map((place) => place.getServerId()))).toEqual(new Set([1, 2, 3]));
  // A gain of 1 puts the player on the board, but behind at least ten others. The gain of 100,000
  // below then lifts both the player and their server to rank 1.
  expect(board()?.selfPersonInfo?.rank).toBeGreaterThan(10);
  await gain(100_000);
  expect([board()?.selfPersonInfo?.rank, board()?.selfServerInfo?.rank]).toEqual([1, 1]);
  // `value` is the increase during the contest. `history` is the highest total ever reached, so it can't be lower.
  expect(board()?.serverList.every(({ value, history }) => history >= value)).toBe(true);
  // Stage rewards can be claimed while the contest is running. The rank reward in the next line is
  // refused, because ranks can still change.
  await RankStageRewardProxy.re.sendRankStageAllReward(activityId);
  await expect(re.sendRankActivityRankReward(activityId, KFTypePerson, POWER)).rejects.toBeTruthy();
  expect(re.isActivityHasPersonGift(contest(), POWER)).toBe(false);

  await player.wait(7 * Hour);
  // `ends` must hold exactly one name, which shows that the end of this contest was announced
  // once, with the player as winner.
  expect([re.isActivityHasPersonGift(contest(), POWER), ends]).toEqual([true, ['掌柜10001']]);
  const before = player.owns(eItem.DIAMONDS);
  await re.sendRankActivityRankReward(activityId, KFTypePerson, POWER);
  await re.sendRankActivityRankReward(activityId, KFTypeServer, POWER);
  // The 500 diamonds are the sum of both claims, for the player's rank and for the server's rank.
  expect([player.owns(eItem.DIAMONDS) - before, re.canGetGift(POWER, KFTypeServer)]).toEqual([500, false]);
  await expect(re.sendRankActivityRankReward(activityId, KFTypeServer, POWER)).rejects.toBeTruthy();

  // The next contest starts without any data of this one.
  await player.wait(28 * Hour);
  expect(contest().activityId).not.toBe(activityId);
  // `canGetGift` is true here although there is no leaderboard yet. It shows that the earlier
  // claim no longer counts, not that a reward is waiting.
  expect([re.canGetGift(POWER, KFTypePerson), board()]).toEqual([true, null]);
});

it('sells packs only during the contest, and only until their purchase limit is reached', async () => {
  const { re } = KFChallengeRankProxy;
  const { activityId } = contest();
  await re.sendRankActivityGiftList(activityId, POWER);
  await re.sendRankActivityGiftBuy(activityId, 2, POWER, 2);
  // Two packs cost 500 - 340 = 160 diamonds, so one costs 80.
  expect([re.getPackBuyCount(POWER, 2), player.owns(eItem.DIAMONDS)]).toEqual([2, 340]);
  // Four more packs would cost 320 of the remaining 340 diamonds, so the refusal comes from the
  // purchase limit and not from a lack of diamonds.
  await expect(re.sendRankActivityGiftBuy(activityId, 2, POWER, 4)).rejects.toBeTruthy();
  await expect(re.sendRankActivityGiftBuy(activityId, 4, POWER, 1)).rejects.toBeTruthy();
  await player.wait(9 * Hour);
  await expect(re.sendRankActivityGiftBuy(activityId, 2, POWER, 1)).rejects.toBeTruthy();
  // The three refused purchases must not have cost anything.
  expect(player.owns(eItem.DIAMONDS)).toBe(340);
});

it('sends unclaimed rewards by mail', async () => {
  await gain(100_000);
  const left = leavings('serversPower');
  await player.wait(13 * Hour);
  const letters = player.record.features.email;
  // Searches the whole mail data as text, so the test doesn't depend on which field of a letter
  // holds the contest's name.
  expect(JSON.stringify(letters)).toContain('三城势力榜');
  // `left()` lists all unclaimed rewards, including those for the contest's milestones.
  expect(left()).toContain('1_100005_6000,1_200011_10');
});

it("adds up the scores of each server's players, and ranks the lower server id first if two totals are equal", () => {
  const row = (serverId: number, score: number) => ({ serverId, playerScore: BigInt(score), extInfo: '' });
  // Server 1 gets 3 + 2 = 5 points and so ties with server 2. Server 9 isn't in `serverIds`, so
  // its 99 points are ignored. Server 3 has no players on the list, but still gets a row with 0
  // points. Both inputs name server 2 before server 1, so the expected order can't simply come
  // from the input.
  const rankInfos = [row(2, 5), row(1, 3), row(1, 2), row(9, 99)] as never;
  const { serverList } = new KFChallengeRankListVO({ activityId: '', rankType: 1, serverIds: [3, 2, 1], rankInfos });
  expect(serverList.map(({ serverId, value, rank }) => [serverId, value, rank])).toEqual([
    [1, 5, 1],
    [2, 5, 2],
    [3, 0, 3],
  ]);
});

it('requests no leaderboard for a contest whose settings name none', async () => {
  const [round] = roundsOf(server, CmdEnumActivityType.kfRankActivity);
  // Copies a real round, so that only the id and the empty settings differ from a working contest.
  const dynamicActivityInfo = { ...recordOf(round), activityId: 'broken', extJsons: '{}' };
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  await player.wait(100);
  // Spies only after the client has handled the new activity, so that just the requests caused by
  // the next push are counted.
  const asked = vi.spyOn(KFChallengeRankProxy.re, 'send2202');
  server.push(player.id, CmdCode.DynamicRankActivityBc, { activityId: 'broken' });
  // Without this wait, the check below would pass before the client had even handled the push.
  await player.wait(100);
  expect(asked).not.toHaveBeenCalled();
});

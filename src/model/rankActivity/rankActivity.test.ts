/** Tests of a ranking contest (有奖冲榜), from its beginning to the rewards for the best ranks. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { Hour } from '../../core/defs/Constants';
import { eItem } from '../../core/defs/eItem';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { RankProxy } from '../rank/RankProxy';
import { DyRankActivityNewVO } from './DyRankActivityNewVO';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import type { DyRankActivityVO } from './DyRankActivityVO';
import { RankStageRewardProxy } from './RankStageRewardProxy';

let player: TestPlayer;
let server: GameServer;
let race: DyRankActivityVO;

// Each test gets a new game, so purchases and claims don't carry over. The contest of type 2 ranks
// players by the power they gain.
beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 8, items: { [eItem.DIAMONDS]: 500 } } }));
  race = DyRankActivityProxy.re.getDyRankActivityVOByType(2)!;
});

/**
 * Sets the total rather than adding to it, so the current sum has to be included.
 */
const gain = (power: number) => server.figure(player.record, 'power', server.sum(player.record, 'power') + power);
const place = () => RankProxy.re.myRankVO(race.rankType)?.getRank();

it('ranks players by what they gained during the contest, and gives each reward once', async () => {
  const { activityId } = race;
  const [ranks, stages] = [DyRankActivityProxy.re, RankStageRewardProxy.re];
  await player.wait(Hour);
  // A gain of 1 puts the player on the leaderboard below first place, which gives `before` a rank
  // to compare with.
  gain(1);
  await player.wait(400);
  const before = place()!;
  gain(100_000);
  await player.wait(400);
  expect([before > 1, place()]).toEqual([true, 1]);
  await stages.sendRankStageReward(activityId, 1);
  // Milestone 1 is already claimed, so this claims the remaining ones. The reply holds the full
  // list, which replaces the stored ids.
  await stages.sendRankStageAllReward(activityId);
  expect(stages.getIds(activityId)).toEqual([1, 2, 3, 4]);
  await expect(stages.sendRankStageReward(activityId, 2)).rejects.toBeTruthy();
  // The contest still runs, so its rank reward can't be claimed yet.
  await expect(ranks.sendRankActivityReward(activityId, race.rankType)).rejects.toBeTruthy();

  // The contest of type 2 is over after this wait but still listed, so the running one of type 17
  // moves ahead of it.
  await player.wait(6 * Hour);
  const running = new DyRankActivityNewVO();
  running.setDyRankActivityVO();
  expect(running.getDyRankActivityVO().map(({ type }) => type)).toEqual([17, 2]);
  expect(ranks.getActivityRankRewardInfo(activityId)).toMatchObject({
    canReceivedReward: true,
    alreadyReceived: false,
  });
  const diamonds = player.owns(eItem.DIAMONDS);
  await ranks.sendRankActivityReward(activityId, race.rankType);
  expect(player.owns(eItem.DIAMONDS) - diamonds).toBe(300);
  expect(ranks.getActivityRankRewardInfo(activityId)?.canReceivedReward).toBe(false);
  await expect(ranks.sendRankActivityReward(activityId, race.rankType)).rejects.toBeTruthy();

  // By now the finished contest is gone, and a new one of the same type has taken its place under
  // another id.
  await player.wait(30 * Hour);
  const next = ranks.getDyRankActivityVOByType(2)!;
  expect([next.activityId === activityId, ranks.getDyRankActivityVO(activityId)]).toEqual([false, null]);
});

it('sells each pack only up to its limit, and only while the contest runs', async () => {
  const { re } = DyRankActivityProxy;
  // Five packs cost 400 of the 500 diamonds, or 80 each. The 100 left would pay for a sixth, so
  // the refusal comes from the limit.
  await re.sendRankActivityBuy(race.activityId, 2, 5);
  expect([race.getBuyCount(2), player.owns(eItem.DIAMONDS)]).toEqual([5, 100]);
  await expect(re.sendRankActivityBuy(race.activityId, 2, 1)).rejects.toBeTruthy();
  // Pack 1 hasn't been bought, so its limit can't be the reason for this refusal: the contest has
  // ended.
  await player.wait(9 * Hour);
  await expect(re.sendRankActivityBuy(race.activityId, 1, 1)).rejects.toBeTruthy();
});

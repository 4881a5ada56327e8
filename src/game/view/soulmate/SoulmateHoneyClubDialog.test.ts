/**
 * Tests the story scenes, outfit contests, rewards and leaderboards of soulmate chapters (蜜会). Players read a
 * soulmate's story in these chapters.
 */
import { expect, it } from 'vitest';
import { garments } from '../../../../sandbox/tables/support/garments';
import { ESoulmateId } from '../../../core/defs/ESoulmateId';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { SoulmateStageRefMgr } from '../../../model/soulmate/config/SoulmateStageRefMgr';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import type { SoulmateInfoStageInfoVO } from '../../../model/soulmate/SoulmateInfoStageInfoVO';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

/**
 * Each test starts its own game world through open(), on the chapter screen of one soulmate, and
 * then acts through SoulmateProxy requests or taps. The checks read the proxy's state, the texts
 * on screen and the reasons for refused requests. Stages unlock in order, so tests that play the
 * first contest must pass the first story scene before it. The short waits let replies and the
 * screens they open settle before the next step.
 */
const { MY } = ESoulmateId;
const CHAPTER = 11;
/**
 * FIRST and LAST are story scenes and are played with an empty outfit. CONTEST and SECOND are
 * outfit contests and need clothes.
 */
const [FIRST, CONTEST, SECOND, LAST] = [111, 112, 113, 114];

/** The player owns all clothes, so that they can win every outfit contest. */
const everyGarment = Object.fromEntries(garments.map(({ refId }) => [refId, 1]));

const open = async () => {
  const world = await game({ open: 'SoulmateHoneyClubDialog', args: MY, player: { level: 12, items: everyGarment } });
  // Gives the chapter list and then the stage list time to arrive, since the second is requested
  // only after the first.
  await world.player.wait(50);
  return world;
};
/**
 * Ids of the best clothes for the stage's condition, in the form that the battle request takes.
 */
const best = (stageRefId: number) =>
  DressUtil.getBestList(SoulmateStageRefMgr.it.getSoulmateStageRefById(stageRefId)?.conditionRefId ?? 0).map(
    ({ refId }) => refId,
  );

it('unlocks stages in order, gives each reward once, and opens the next chapter when the intimacy is high enough', async () => {
  const { player } = await open();
  const proxy = SoulmateProxy.re;
  const stage = (refId: number) => proxy.getSoulmateInfoStageList(refId);
  expect([stage(FIRST)?.isUnlock, stage(CONTEST)?.isUnlock]).toEqual([true, false]);
  await proxy.sendSoulmateStageBattle(FIRST, [], false);
  await player.wait(50);
  // The story scene alone unlocks the next stage and brings the intimacy to 30.
  expect([stage(CONTEST)?.isUnlock, proxy.getSoulmateInfo(MY)?.soulmateIntimacyInfoVO.intimacy]).toEqual([true, 30]);
  // The order matters, because SECOND opens only after CONTEST. `stageReward` is checked before
  // the claim, while the reward is still waiting.
  for (const id of [CONTEST, SECOND]) {
    await proxy.sendSoulmateStageBattle(id, best(id));
    expect([stage(id)?.starCount, stage(id)?.stageReward]).toEqual([3, true]);
    await proxy.sendSoulmateStageReward(id);
  }
  await player.wait(1000);
  const chapter = () => proxy.getSoulmateChapterInfo(MY, CHAPTER);
  const treasure = RPSoulmatePath.soulmateSamsungTreasureImgTakePath(MY, CHAPTER);
  // Two contests at one stamina each leave 58 of 60, and the story scene costs none. Three stars
  // from each contest make 6, which is enough for the chapter reward and its badge.
  expect([player.owns(eItem.PHYSICAL), chapter()?.starCount, chapter()?.chapterReward, RPMgr.isShow(treasure)]).toEqual(
    [58, 6, true, true],
  );
  await proxy.sendSoulmateChapterReward(MY, CHAPTER);
  // Array elements are evaluated from left to right, so the hourglasses are counted after both
  // refused claims. A reward paid twice would change the 6.
  expect([
    await player.refusal(proxy.sendSoulmateChapterReward(MY, CHAPTER)),
    await player.refusal(proxy.sendSoulmateStageReward(CONTEST)),
    player.owns(eItem.MemoryHourglass),
  ]).toEqual(['奖励已经领取过了', '奖励已经领取过了', 6]);

  await proxy.sendSoulmateStageBattle(LAST, [], false);
  await player.wait(50);
  // The chapter is passed, but the next one is still missing because the intimacy is too low.
  expect(proxy.getSoulmateChapterInfos(MY)?.map((one) => one.getData()?.pass)).toEqual([true]);
  await proxy.sendSoulmateSendGift(MY, 200401, 5);
  await proxy.sendSoulmateStageBattle(FIRST, [], false);
  // One normal play earlier and two quick clears use up the three daily plays, so 0 are left. The
  // five presents haven't opened the next chapter either.
  await proxy.sendSoulmateStageQuickBattle(CONTEST, 2);
  expect([proxy.getSoulmateChapterInfos(MY)?.length, stage(CONTEST)?.surplusDailyCount]).toEqual([1, 0]);
  // These nine presents raise the intimacy far enough, and chapter 12 appears as not yet passed.
  await proxy.sendSoulmateSendGift(MY, 200410, 9);
  await player.wait(50);
  expect(proxy.getSoulmateChapterInfos(MY)?.map((one) => [one.chapterRefId, one.getData()?.pass])).toEqual([
    [CHAPTER, true],
    [12, false],
  ]);
});

it("leaves out stages that the client's data tables don't have", async () => {
  const { player, server } = await open();
  // The answer names one known stage and one, 119, that has no table row. The list must drop 119
  // and still show all four stages of the chapter, including the three that the answer leaves out.
  const stage = [{ stageRefId: FIRST }, { stageRefId: 119 }];
  server.answer(CmdCode.SoulmateStageList, { soulmateRefId: MY, chapterRefId: CHAPTER, stage });
  await SoulmateProxy.re.sendSoulmateInfoStageList(MY, CHAPTER);
  await player.wait(50);
  const stages = player.find<List>('listStage').array as SoulmateInfoStageInfoVO[];
  expect(stages.map(({ stageRefId }) => stageRefId)).toEqual([FIRST, CONTEST, SECOND, LAST]);
});

it("shows the player's rank and score only after they have taken part in the outfit contest", async () => {
  const { player } = await open();
  const proxy = SoulmateProxy.re;
  await proxy.sendSoulmateStageScoreRank(CONTEST);
  // Stored before the battle, because the proxy's ranks and own rank are replaced by later
  // replies.
  const before = [proxy.getRanks().length > 10, proxy.myRankVO];
  await proxy.sendSoulmateStageBattle(FIRST, [], false);
  await proxy.sendSoulmateStageBattle(CONTEST, best(CONTEST));
  await player.wait(100);
  // The story scene raised the intimacy and opened a popup. This tap closes it, so that the
  // leaderboard opens from the chapter screen.
  await player.tap('labIntimateNum');
  await player.open('SoulmateRankingDialog', [MY, CONTEST]);
  // The expected rank and score come from the player's own entry in the list, so the test doesn't
  // depend on fixed numbers.
  const mine = proxy.getRanks().find((place) => place.getPlayerId() === player.id);
  expect([...before, player.text('lbMyRank'), player.text('lbMyScore')]).toEqual([
    true,
    undefined,
    String(mine?.getRank()),
    String(mine?.getValue()),
  ]);
});

it('refuses locked stages, empty outfits and unearned rewards without taking stamina, and resets attempts daily', async () => {
  const { player, server } = await open();
  const proxy = SoulmateProxy.re;
  // Sent while FIRST is still unplayed, so the refusal is about the stage before it.
  const reasons = [await player.refusal(proxy.sendSoulmateStageBattle(CONTEST, best(CONTEST)))];
  await proxy.sendSoulmateStageBattle(FIRST, [], false);
  // CONTEST is unlocked now, so these refusals have other causes: no clothes, no stars for a quick
  // clear, and no reward earned.
  reasons.push(
    await player.refusal(proxy.sendSoulmateStageBattle(CONTEST, [])),
    await player.refusal(proxy.sendSoulmateStageQuickBattle(CONTEST, 1)),
    await player.refusal(proxy.sendSoulmateStageReward(CONTEST)),
  );
  expect([reasons, player.owns(eItem.PHYSICAL)]).toEqual([
    ['前置关卡未通关', expect.any(String), '通关评价不足，不能扫荡', '还没有可以领取的奖励'],
    60,
  ]);
  // Uses up the three plays of the day, so the tap on the start button below must give a tip.
  for (let play = 0; play < 3; play++) await proxy.sendSoulmateStageBattle(CONTEST, best(CONTEST));
  await player.open('SoulmateFlowerDialog', proxy.getSoulmateInfoStageList(CONTEST));
  await player.tap('btnStart');
  const tip = player.tip();
  // A full day crosses the daily reset whatever the time of day. The client sees the new count
  // only after it has loaded the stage list again.
  server.ahead(24 * 3_600_000);
  await proxy.sendSoulmateInfoStageList(MY, CHAPTER);
  expect([tip, proxy.getSoulmateInfoStageList(CONTEST)?.surplusDailyCount]).toEqual(['当前关卡今日通关次数不足', 3]);
});

it('plays a story scene only once after a double tap, and shows the new intimacy when the scene has ended', async () => {
  const { player } = await open();
  // This tap isn't awaited, so the second one follows before the game has had time to settle.
  tap(player.find('btnStart'));
  await player.tap('btnStart');
  const screens = [player.screen];
  // The screen is read again after a pause, so that a late second scene would have time to appear.
  // Skipping must then lead to the intimacy popup and not to another copy of the scene.
  await player.wait(500);
  screens.push(player.screen);
  await player.tap('btnSkip');
  await player.wait(100);
  screens.push(player.screen);
  await player.tap('labIntimateNum');
  expect([...screens, player.screen, player.text('btnStart', { row: 0 })]).toEqual([
    'NewPlotDialog',
    'NewPlotDialog',
    'SoulmateIntimateGetTipDialog',
    'SoulmateHoneyClubDialog',
    '回顾',
  ]);
});

it('shows the ranks of an outfit contest again after the leaderboards of other contests were open', async () => {
  const { player } = await open();
  await SoulmateProxy.re.sendSoulmateStageBattle(FIRST, [], false);
  await player.wait(100);
  await player.tap('labIntimateNum');
  await player.open('SoulmateFlowerDialog', SoulmateProxy.re.getSoulmateInfoStageList(CONTEST));
  const first = () => player.text('lbName', { row: 0 });
  const before = first();
  await player.tap('btnRank');
  // Replaces the proxy's shared rank list with that of another contest while the leaderboard
  // covers the dialog.
  await SoulmateProxy.re.sendSoulmateStageScoreRank(SECOND);
  await player.close();
  await player.wait(100);
  // The length of 3 shows that the dialog has loaded its own short list again, and the first name
  // must match the one from before.
  expect([player.screen, first(), SoulmateProxy.re.getRanks().length]).toEqual(['SoulmateFlowerDialog', before, 3]);
});

/**
 * Tests the winners' banquet, where players ask contest winners for advice. It closes 24 hours after a ranking contest.
 * Each player gets one reward per calendar day.
 */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { tapNode } from '../../../engine';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { BanquetProxy } from '../../../model/banquet/BanquetProxy';
import { DyRankActivityProxy } from '../../../model/rankActivity/DyRankActivityProxy';
import { rankHubTab } from '../../../model/rankActivity/rankHubPages';
import { game } from '../../../testing/game';
import type { BanquetItem } from './item/BanquetItem';

/**
 * The first test plays through the banquet on the real screens: closed before a contest ends, open
 * afterwards, one reward, a refusal on the same day, and a new chance a day later. The second test
 * skips the screens and feeds replies with different end times straight to the proxy, to check the
 * limit of 24 hours.
 */
const HUB = 'DyRankActivityNewView';

it("gives one reward a day at the winners' banquet, even if the player chooses a contest without a winner", async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 9 } });
  const { re } = BanquetProxy;
  expect(re.isBanquetDisappear()).toBe(true);
  await expect(re.sendBanquetTakeReward(1)).rejects.toBeTruthy();
  const race = DyRankActivityProxy.re.getDyRankActivityVOByType(2)!;
  // Waits until 2 seconds after the contest's end, counted from the current server time.
  await player.wait(race.info!.endTime - TimerUtils.serverTime + 2000);
  expect(re.canConsult).toBe(true);
  const before = player.owns(eItem.DIAMONDS);
  await player.open(HUB, TabArgs.create({ tabIndex: rankHubTab('BanquetView') }));
  // The layout names its places `v` plus the contest number, so these are contests 1 and 7. The
  // first has a winner, the second doesn't.
  const [held, empty] = ['v1', 'v7'].map((name) => player.find<BanquetItem>(name));
  expect([held.lbName.text !== '', held.imgEmpty.visible, empty.imgEmpty.visible]).toEqual([true, false, true]);
  tapNode(held.btnConsult);
  await player.wait(500);
  expect([player.screen, player.owns(eItem.DIAMONDS) - before, re.index]).toEqual(['BanquetDialog', 20, 1]);
  await player.close();
  // Both buttons disappear after one request, because the reply's index goes to each place and not
  // just to the chosen one.
  expect([player.screen, held.btnConsult.visible, empty.btnConsult.visible]).toEqual([HUB, false, false]);
  await expect(re.sendBanquetTakeReward(2)).rejects.toBeTruthy();
  expect(re.canConsult).toBe(false);
  await player.wait(Day);
  // Contest 7 has no winner, so the hub stays in front without a dialog, but the request still
  // goes out and sets the index to 7.
  tapNode(empty.btnConsult);
  await player.wait(500);
  expect([player.screen, re.index]).toEqual([HUB, 7]);
});

it.each([
  [0, true],
  [Day - 1, false],
  [Day, true],
])('is closed one day after a ranking contest, and if there was none (0): %i ms', async (since, isOver) => {
  await game();
  const { re } = BanquetProxy;
  // A `since` of 0 stands for no contest and gives an end time of 0n. Otherwise the end lies
  // `since` ms in the past: with Day - 1 the banquet is still open, with exactly Day it's over.
  const lastActivityEndTime = since ? BigInt(TimerUtils.serverTime - since) : 0n;
  re.getInitReqFns().fn({ index: 0, lastActivityEndTime, info: [] } as never);
  expect(re.isBanquetDisappear()).toBe(isOver);
});

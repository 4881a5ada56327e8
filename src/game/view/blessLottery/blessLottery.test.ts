/**
 * Tests the fortune teller (祈福运势): a daily prediction gives players extra rewards, for example when they hire workers.
 */
import { expect, it, vi } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { BlessLotteryMgr } from '../../../model/blessLottery/BlessLotteryMgr';
import { BlessLotteryProxy } from '../../../model/blessLottery/BlessLotteryProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

// Follows one player from the lit badge through the draw, the rewards and the limit to the next
// day. Hires are simulated by raising the server's 'hire' count, and their effect is read from the
// player's silver and from `dayTimes`. The steps build on each other, so they can't be reordered.
it("predicts the player's fortune once a day, and then gives a reward for each hired worker, up to a limit", async () => {
  // Makes the draw predictable, which the exact fortune and amounts below rely on.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const args = TabArgs.create({ tabIndex: MainCityTab.Building });
  const { player, server } = await game({ player: { level: 10 }, open: 'MainCityView', args });
  const her = player.record;
  const silver = () => player.owns(eItem.GOLD);
  const badge = RPPathMgr.prePath(eFnId.blessLottery);
  await player.wait(1000);
  expect(RPMgr.isShow(badge)).toBe(true);
  // A hire before the draw. The draw later adds exactly 200 silver, so this hire isn't rewarded
  // afterwards.
  server.count(her, 'hire', 1);
  EventCenter.eventAll(NotifyName.SceneBuildingScroll, 'boxBlessLottery');
  await player.wait(1000);
  await player.tap('boxBlessLottery');
  expect(player.screen).toBe('BlessLotteryMainView');
  await player.tap('btn1');
  // Taken right before the draw, so that both comparisons below leave out any silver from earlier.
  const before = silver();
  await player.tap('btnDraw');
  expect([player.screen, player.text('lblMin'), silver() - before]).toEqual(['BlessLotteryResultView', '财运', 200]);
  await player.close();
  await player.wait(1000);
  expect(RPMgr.isShow(badge)).toBe(false);
  // Seven hires, but just five are rewarded: 200 for the draw plus 5 times 40 makes 400, and
  // `dayTimes` stops at 5.
  for (let time = 0; time < 7; time++) server.count(her, 'hire', 1);
  await player.wait(100);
  expect([silver() - before, BlessLotteryMgr.it.dayTimes]).toEqual([200 + 5 * 40, 5]);
  // A second prediction on the same day is rejected, even for another type.
  await expect(BlessLotteryProxy.re.sendBlessLottery(2)).rejects.toBeTruthy();
  // The button in the city shows today's prediction again. The next day, the fortune teller makes a new one.
  await player.tap('boxBlessLottery');
  // All five rewards are used up, so 0 of 5 are left.
  expect(player.text('lblLeftTimes')).toContain('0/5');
  await player.close();
  await player.wait(Day);
  // After a full day, the badge is due again.
  expect(BlessLotteryMgr.it.isShowRp).toBe(true);
});

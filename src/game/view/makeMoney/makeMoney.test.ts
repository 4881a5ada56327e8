/** Tests of rewards for income goals (赚钱目标), and for other goals such as recruiting ten talents (总目标). */
import { expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

/**
 * Claims goal rewards on the screens as a player would, against a simulated server, and checks
 * labels, tips, coins and badges. The first test mocks the income and takes two rewards in a row,
 * the second reaches a goal by raising a counter on the server. Each test starts a game of its
 * own, so they share only these arguments, which open the city on its building tab.
 */
const building = TabArgs.create({ tabIndex: MainCityTab.Building });

it('gives the rewards of reached income goals one after another', async () => {
  const { player, server } = await game({ player: { level: 3 }, open: 'MainCityView' });
  const backTo = async (screen: string) => {
    // Closes as many screens as a reward has opened. The loop ends only if `screen` lies below the
    // current one.
    while (player.screen !== screen) await player.close();
  };
  await player.tap('imgMakeMoney');
  expect(player.screen).toBe('MakeMoneyFirstDialog');
  await player.tap('btnGo');
  expect([player.screen, player.text('btnTake')]).toEqual(['MakeMoneyTargetDialog', '前往赚钱']);
  await expect(TaskProxy.re.sendDollarRewardTake()).rejects.toBeTruthy();

  // 600 reaches the goals of 300 and 500 but not the one of 800, so exactly two rewards can be
  // claimed below.
  vi.spyOn(server, 'income').mockReturnValue(600);
  server.give(player.record, [[eItem.GOLD, 1]]);
  await player.wait(100);
  expect([player.text('lbProgress'), player.text('btnTake')]).toEqual(['600每分/300每分', '领取']);
  // The second goal is reached too, but its reward can't be taken before the first one.
  await player.choose('listTab', 1);
  await player.tap('btnTake');
  expect(player.tip()).toBe('请领取前置奖励');
  await player.choose('listTab', 0);
  // Read after the extra coin was given and before the refused claim, so the difference of 200
  // also shows that the refusal paid nothing.
  const before = player.owns(eItem.GOLD);
  server.answer(CmdCode.DollarRewardTake, error(1402));
  await player.tap('btnTake');
  server.answer(CmdCode.DollarRewardTake, null);
  await player.tap('btnTake');
  await backTo('MakeMoneyTargetDialog');
  expect([player.owns(eItem.GOLD) - before, player.text('lbDesc')]).toEqual([200, '每分钟进账达到500铜钱']);
  await player.tap('btnTake');
  await backTo('MainCityView');
  await player.tap('imgMakeMoney');
  expect([player.screen, player.text('lbProgress')]).toEqual(['MakeMoneyTargetDialog', '600每分/800每分']);
  await backTo('MainCityView');
  await player.open('MainCityView', building);
  // This player has level 3. The next test uses level 8 and sees the entry.
  expect(player.sees('boxMakeTotalTarget')).toBe(false);
});

it('selects a total goal with an unclaimed reward, and opens the feature for an unfinished goal', async () => {
  const { player, server } = await game({ player: { level: 8 } });
  server.count(player.record, 'recruit', 10);
  await player.open('MainCityView', building);
  await player.wait(1000);
  ViewMgr.it.popAllWithoutMainUI();
  expect([player.sees('boxMakeTotalTarget'), player.hasBadge('imgMakeTotalTarget')]).toEqual([true, true]);
  await player.tap('boxMakeTotalTarget');
  expect([player.screen, player.text('lbDesc')]).toEqual(['MakeTotalTargetDialog', '招募门客10次']);
  // The selected goal stays selected while other tasks make progress.
  await player.choose('listTab', 1);
  const other = player.text('lbDesc');
  server.count(player.record, 'chat');
  await player.wait(100);
  expect(player.text('lbDesc')).toBe(other);
  await player.choose('listTab', 0);
  await player.tap('btnTake');
  while (player.screen !== 'MakeTotalTargetDialog') await player.close();
  // Tapping again after the claim only shows a tip, and the dialog stays open.
  await player.tap('btnTake');
  expect([player.tip(), player.text('btnTake')]).toEqual(['已领取奖励', '已领取']);
  await player.choose('listTab', 1);
  await player.tap('btnTake');
  expect(player.screen).not.toBe('MakeTotalTargetDialog');
  ViewMgr.it.popAllWithoutMainUI();
  await player.wait(400);
  // The only reached goal has been claimed, so nothing is left to announce. The wait gives the
  // badge time to update.
  expect(player.hasBadge('imgMakeTotalTarget')).toBe(false);
});

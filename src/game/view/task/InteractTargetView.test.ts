/**
 * Tests of social tasks (互动目标), such as making friends: players claim the rewards of one group of tasks, and then get
 * the next group.
 */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { Deed } from '../../../../sandbox/game/kinds';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

const SCREEN = 'InteractTargetView';

it('shows the next group of tasks when all rewards are claimed, and closes the screen after the last group', async () => {
  const { player, server } = await game({ player: { level: 9 }, open: 'MainCityView' });
  const her = player.record;
  const hasBadge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.interactTarget));
  const names = () => player.find<List>('list').array.map(({ group, sort }) => `${group}.${sort}`);
  const did = async (deeds: Partial<Record<Deed, number>>) => {
    for (const [deed, count] of Object.entries(deeds)) server.count(her, deed as Deed, count);
    await player.wait(500);
  };
  const claim = async () => {
    await player.tap('btn');
    while (player.screen && player.screen !== SCREEN && player.screen !== 'MainCityView') await player.close();
  };

  GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.INTERACT_TARGET);
  await player.wait(500);
  expect([names(), player.text('btn'), hasBadge()]).toEqual([['1.1', '1.2', '1.3', '1.4', '1.5'], '前往', false]);
  await did({ befriend: 1 });
  expect([player.text('lbDesc'), player.text('lbProgress'), player.text('btn'), hasBadge()]).toEqual([
    '结交1位好友',
    '(1/1)',
    '领取',
    true,
  ]);
  server.answer(CmdCode.TaskReward, error(1402));
  await claim();
  server.answer(CmdCode.TaskReward, null);
  await claim();
  expect([player.text('btn'), hasBadge()]).toEqual(['前往', false]);

  // Completes all tasks of the first group, and the last task of the second group, which is only visible after
  // scrolling.
  await did({ chat: 1, date: 3, visit: 3, worship: 7 });
  for (let count = 0; count < 4; count++) await claim();
  expect([names().length, player.text('lbDesc'), player.sees('btnLeft'), player.sees('btnRight')]).toEqual([
    6,
    '拜访榜首7次',
    true,
    false,
  ]);
  // Completes the remaining tasks of the second group and claims their rewards. After that, no badge may be visible.
  await did({ befriend: 2, friendGift: 5, gift: 5, date: 12, visit: 17 });
  for (let count = 0; count < 6; count++) await claim();
  expect([names().length, hasBadge()]).toEqual([7, false]);
  await did({ chat: 50, befriend: 8, friendGift: 30, gift: 30, date: 60, visit: 100, worship: 30 });
  for (let count = 0; count < 7; count++) await claim();
  expect(player.screen).toBe('MainCityView');
});

it('opens the screen where the player can do the selected task', async () => {
  const { player, server } = await game({ player: { level: 9 }, open: 'MainCityView' });
  await player.open(SCREEN);
  await player.choose('list', 4);
  // The server reports changes that have nothing to do with social tasks. The selected task must stay the same.
  server.give(player.record, [
    [eItem.DOLLAR, 5],
    [eItem.DIAMONDS, 1],
  ]);
  server.count(player.record, 'recruit');
  await player.wait(500);
  await player.tap('btn');
  expect(player.screen).toBe('RankMain');
});

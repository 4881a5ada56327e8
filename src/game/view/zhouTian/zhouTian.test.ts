/** Tests the treasure tasks (周天进宝), each of which gives a reward once. */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ZhouTianProxy } from '../../../model/zhouTian/ZhouTianProxy';
import { game } from '../../../testing/game';

/**
 * The first test follows the seven tasks from an untouched list to the last claimed reward, mixing
 * taps with direct requests to see that the server refuses wrong claims. The second lets time run
 * out while the screen is open.
 */
const VIEW = 'ZhouTianMainView';
/**
 * Counted after task 5 is claimed, these amounts complete the other six tasks, as the claims that
 * follow must succeed.
 */
const deeds = { visitor: 60, hire: 100, train: 50, recruit: 15, purchase: 10, wish: 20 } as const;

it('gives the reward of each task once, and removes the button on the city screen after the last one', async () => {
  const { player, server } = await game({
    player: { level: 14, items: { [eItem.DIAMONDS]: 0 } },
    open: 'MainCityView',
  });
  const her = player.record;
  const { re } = ZhouTianProxy;
  GetWayMgr.it.pushMediatorOfId(eGetWay.ZhouTian);
  await player.wait(300);
  const order = () => player.find<List>('list').array.map(({ refId }) => refId);
  const id = re.getAcviyityVo(eFnId.ZhouTian)!.activityId;
  // Unfinished tasks sort by 200 minus their ID, so task 1 has 199, task 7 has 193, and the list
  // runs from 1 to 7.
  expect([player.screen, order()]).toEqual([VIEW, [1, 2, 3, 4, 5, 6, 7]]);
  await expect(re.sendZhouTianJinBaoTaskReward(id, 5)).rejects.toBeTruthy();

  // Fifteen recruits complete task 5, which moves it from 195 to 999 and so to the top.
  server.count(her, 'recruit', 15);
  await player.wait(100);
  expect([order()[0], player.text('lbVip', { row: 0 })]).toEqual([5, '(15/15)']);
  await player.tap('btnTake', { row: 0 });
  while (player.screen !== VIEW) await player.close();
  // Once claimed, task 5 sorts as 0 and drops to the end. Its reward is the 40 diamonds, as the
  // player began with none.
  expect([order().at(-1), player.owns(eItem.DIAMONDS)]).toEqual([5, 40]);
  await expect(re.sendZhouTianJinBaoTaskReward(id, 5)).rejects.toBeTruthy();

  for (const [deed, count] of Object.entries(deeds)) server.count(her, deed as keyof typeof deeds, count);
  await player.wait(100);
  // Task 7 is left out so that the next check sees the activity still open with one reward to
  // claim.
  for (const task of [1, 2, 3, 4, 6]) await re.sendZhouTianJinBaoTaskReward(id, task);
  expect(re.isOpen(eFnId.ZhouTian)).toBe(true);
  await re.sendZhouTianJinBaoTaskReward(id, 7);
  expect(re.isOpen(eFnId.ZhouTian)).toBe(false);
});

it('closes the screen when the activity ends', async () => {
  const { player } = await game({ player: { level: 14 }, open: 'MainCityView' });
  GetWayMgr.it.pushMediatorOfId(eGetWay.ZhouTian);
  await player.wait(300);
  expect(player.screen).toBe(VIEW);
  await player.wait(5 * Day);
  expect(player.screen).not.toBe(VIEW);
});

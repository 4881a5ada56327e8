/** Tests limited-time goals (限时活动), such as spending coins: progress, rewards and leaderboard. */
import { expect, it } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import { game } from '../../../testing/game';

/**
 * Plays one continuous scenario in which a level 8 player with 50,000 coins spends some, claims
 * rewards and waits for the activity to end. The steps share one player and one server, so their
 * order matters: each expectation relies on the spending and claims before it.
 */
const SCREEN = 'DyLimitTimeActivityDialog';

it('counts spent coins, gives each reward once, opens the leaderboard, and closes with the activity', async () => {
  const { player, server } = await game({ player: { level: 8, items: { [eItem.DOLLAR]: 50_000 } }, open: SCREEN });
  const her = player.record;
  expect([player.text('lbVip', { row: 0, list: 'list' }), player.find('btnAll').gray]).toEqual(['0/2000', true]);
  await player.tap('btnAll');
  expect(player.tip()).toBe('没有奖励可领取');
  // Spending 12,000 passes the second goal of 10,000, and its progress text stops at 10000/10000.
  server.take(her, [[eItem.DOLLAR, 12_000]]);
  await player.wait(400);
  expect(player.text('lbVip', { row: 1, list: 'list' })).toBe('10000/10000');
  await player.tap('btnTake', { row: 0, list: 'list' });
  // Claiming can put other screens on top, so these are closed until the activity dialog is in
  // front again.
  while (player.screen !== SCREEN) await player.close();
  await player.tap('btnAll');
  while (player.screen !== SCREEN) await player.close();
  const [state] = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO().filter(({ typeRef }) => typeRef?.refId === 2);
  expect([1, 2, 3].map((id) => state.isClaimed(id))).toEqual([true, true, false]);
  // Goal 1 is already claimed, so a second request for it must be rejected.
  await expect(
    DyLimitTimeActivityProxy.re.sendLimitRewardActivityRewardReqMsg(state.activityId, 1),
  ).rejects.toBeTruthy();
  await player.choose('listType', 0);
  await player.tap('btnRank');
  expect(player.screen).toBe('DyLimitTimeActivityRankDialog');
  await player.close();
  const [, end] = DyLimitTimeActivityProxy.re.getStartAndEndTime();
  await player.wait(end - server.now());
  expect(ViewMgr.it.getMediator(SCREEN)).toBeNull();
});

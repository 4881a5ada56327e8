/** Tests online time rewards (在线奖励). Players earn them again each day, and VIP players can claim them twice. */
import { expect, it } from 'vitest';
import { Hour, Minute } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { RPMgr } from '../../../framework/RPMgr';
import { OnlinerewardsProxy } from '../../../model/onlineRewards/OnlinerewardsProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

/**
 * Plays through the online time rewards by way of the screen and of OnlinerewardsProxy. The checks
 * compare the text of the first list entry, the last tip and the badge, since these must change
 * together. Time moves only through the waits, so their lengths decide which reward is due.
 */
const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.Onlinerewards));
const state = (row: number) => ['lbState', { list: 'list', row }] as const;

it('gives rewards for minutes spent in the game, also over several logins', async () => {
  const { player, server } = await game({ player: { level: 6 } });
  // Three minutes now and two after the next login reach the five minutes of the first reward. The
  // hour between them is spent logged out and must not count.
  await player.wait(3 * Minute);
  await player.leave();
  await player.wait(Hour);
  await player.enter('tester');
  await player.open('Onlinerewards');
  await player.tap('btnClaim');
  expect([player.tip(), player.text(...state(0)), isLit()]).toEqual(['未到领取时间', '在线5分钟', false]);
  // Sends the claim without the button, so the refusal with code 2511 comes from the request
  // itself.
  await expect(OnlinerewardsProxy.re.sendOnlineRewardGet()).rejects.toBe(2511);
  // When the countdown ends, the reward can be claimed.
  await player.wait(2 * Minute + 1000);
  expect([player.text(...state(0)), isLit()]).toEqual(['可领取', true]);
  await player.tap('btnClaim');
  await player.close();
  await player.tap('btnClaim');
  expect([player.text(...state(0)), player.tip(), isLit()]).toEqual(['V1再领一次', 'VIP不足', false]);

  const merchant = player.record;
  merchant.vipLevel = 1;
  server.figure(merchant, 'vip', 1);
  // Gives the badge time to be checked again after the change of the VIP level.
  await player.wait(400);
  expect(isLit()).toBe(true);
  await player.close();
  await player.open('Onlinerewards');
  await player.tap('btnClaim');
  await player.close();
  expect([player.text(...state(0)), isLit()]).toEqual(['已领取', false]);
});

it('resets the rewards at midnight, also for players who stay in the game', async () => {
  const { player, server } = await game({ player: { level: 6 } });
  // The second wait of 4 minutes crosses midnight: 2 minutes belong to the old day and 2 to the
  // new one, which is the daily time expected below.
  await player.wait(11 * Hour + 58 * Minute);
  await OnlinerewardsProxy.re.sendOnlineRewardGet();
  expect(OnlinerewardsProxy.re.isReward(8)).toBe(true);
  await player.open('Onlinerewards');
  await player.wait(4 * Minute);
  expect(player.text(...state(0))).toBe('在线5分钟');
  expect([OnlinerewardsProxy.re.isReward(8), Math.round(OnlinerewardsProxy.re.getDailyOnlineTime() / Minute)]).toEqual([
    false,
    2,
  ]);
  await expect(OnlinerewardsProxy.re.sendOnlineRewardGet()).rejects.toBe(2511);
  // Loads the state again, to show that the 2 minutes still hold after a fresh answer.
  await OnlinerewardsProxy.re.sendOnlineRewardInfo();
  expect(Math.round(OnlinerewardsProxy.re.getDailyOnlineTime() / Minute)).toBe(2);
  expect(server.isOnline(player.id)).toBe(true);
});

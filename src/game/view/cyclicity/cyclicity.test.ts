/** Tests the lantern fair (走马灯会): each page gives its rewards once, and then removes the badge from its tab. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { PICTURE, SILK } from '../../../../sandbox/tables/support/lanternFair';
import { Day } from '../../../core/defs/Constants';
import { CyclicityType } from '../../../core/defs/CyclicityType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Tab, tapNode } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { CyclicityActivityProxy } from '../../../model/cyclicity/CyclicityActivityProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RPProxy } from '../../../redpoint/RPProxy';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { cyclicityActivityCtrl } from './cyclicityActivityCtrl';

/**
 * Each test gets a fresh game with the main screen open, at level 13 and with 500 diamonds. The
 * tests then tap through the tabs as a player would, and call the proxy directly for claims that
 * must be rejected. The helpers below switch tabs and close whatever a reward has opened on top.
 * Expected values are compared with what the player owns and with the state kept in
 * `CyclicityActivityProxy`.
 */
let player: TestPlayer;
let server: GameServer;

/**
 * Looks the proxy up on each use, so no test holds on to one from an earlier game.
 */
const re = () => CyclicityActivityProxy.re;
/**
 * Opens a tab by its position among the visible ones: 0 is login, 1 tasks, 2 investment, 3
 * payments and 4 exchanges. The pages that aren't open take up no position.
 */
const page = async (index: number) => {
  tapNode(player.find<Tab>('tab').items[index]);
  await player.wait(100);
};
const back = async () => {
  while (player.screen !== 'CyclicityMainView') await player.close();
};

beforeEach(async () => {
  ({ player, server } = await game({
    player: { level: 13, items: { [eItem.DIAMONDS]: 500 } },
    open: 'CyclicityMainView',
  }));
  // Tab badges depend on records from the server, so the list is requested before a test looks at
  // them.
  await RPProxy.re.sendRedPointList();
  await player.wait(100);
});

it('gives rewards for logins, and sells the reward for a missed day', async () => {
  await player.wait(500);
  // Read before the claim, because the claim removes the badge. The assertion after it compares
  // both states.
  const isLit = [cyclicityActivityCtrl.loginRed, RPMgr.isShow(RPPathMgr.prePath(eFnId.CyclicityActivity))];
  await player.tap('btnGet', { row: 0 });
  await back();
  expect([isLit, player.owns(PICTURE), cyclicityActivityCtrl.loginRed]).toEqual([[true, true], 1, false]);
  // The second row belongs to day 2, so on day 1 a tap gives a tip and no reward.
  await player.tap('btnGet', { row: 1 });
  expect(player.tip()).toBe('活动第2天登入可领取');
  await player.leave();
  // The player returns on day 3 of the activity without having logged in on day 2, so there are 2
  // login days.
  await player.wait(2 * Day);
  await player.enter('tester');
  await player.open('CyclicityMainView');
  await player.wait(100);
  // The rewards are for login days. The player has logged in on two days, so the second reward is free, and the third
  // one costs diamonds.
  expect([player.text('btnGet', { row: 1 }), player.text('btnGet', { row: 2 })]).toEqual(['领取', '补签']);
  await player.tap('btnGet', { row: 1 });
  await back();
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnGet', { row: 2 });
  await player.tap('btnConfirm');
  await back();
  // Buying the missed day raises the login days from 2 to 3. Diamonds change by -20: 30 come in
  // and 50 go out.
  expect([re().loginDays, re().loginReward, player.owns(eItem.DIAMONDS) - diamonds]).toEqual([3, [1, 2, 3], 30 - 50]);
  // Day 4 hasn't come yet, so it can't be claimed even as a missed day.
  await expect(re().sendCyclicityActivityTakeLoginReward(re().activityId, 4, true)).rejects.toBeTruthy();
});

it('links to the top-up screen only until the activity ends', async () => {
  await page(3);
  const before = player.text('btnGet', { row: 0 });
  // Ends the activity on the client by moving its end to the present. The button then changes its
  // label without a tap.
  Object.assign(re().activity!, { endTime: TimerUtils.serverTime });
  await player.wait(1000);
  expect([before, player.text('btnGet', { row: 0 })]).toEqual(['前往', '未达成']);
});

it('gives rewards for tasks and payments, and one reward a day to players who have bought the investment', async () => {
  // Brings the first task to its goal before its page is opened.
  server.count(player.record, 'visitor', 10);
  await page(1);
  await player.tap('btnGet', { row: 0 });
  await back();
  expect([player.owns(PICTURE), re().getTaskState(1)]).toEqual([2, 3]);
  SdkPlatform.instance = new SdkForTest();
  // `invest` looks its product up in `RechargeProxy`, so the products have to be loaded before the
  // purchase.
  await RechargeProxy.re.requestRechargeProducts();
  await page(2);
  await player.tap('imgBuy');
  await player.tap('btnConfirm');
  await player.wait(1000);
  await back();
  await player.tap('btnGet', { row: 0 });
  await back();
  await player.tap('btnGet', { row: 1 });
  // It is still day 1, so the first reward is the only one taken, and the second gives a tip.
  expect([re().investmentReward, player.tip()]).toEqual([[1], '活动第二天可领取']);
  // The investment is the only payment so far, and it counts towards the rewards for payments too.
  expect(re().chargeVipExp).toBe(300);
  await page(3);
  await player.tap('btnGet', { row: 0 });
  await back();
  // Reward 1 has just been taken, and reward 3 can't be taken either. Neither attempt changes the
  // list of claimed rewards.
  await expect(re().sendCyclicityActivityTakeChargeReward(1)).rejects.toBeTruthy();
  await expect(re().sendCyclicityActivityTakeChargeReward(3)).rejects.toBeTruthy();
  expect(re().chargeReward).toEqual([1]);
});

it('exchanges lantern parts for rewards, up to the limit of each exchange', async () => {
  server.give(player.record, [[PICTURE, 20]]);
  server.give(player.record, [[SILK, 20]]);
  await player.wait(500);
  // Kept from before any exchange, while the parts just given still light the badge.
  const isLit = cyclicityActivityCtrl.collectRed;
  await page(4);
  await player.tap('btnExchange', { row: 0 });
  expect([isLit, player.tip()]).toEqual([true, '流苏结不足']);
  // Three exchanges take 6 pictures, 2 each, which leaves 14 of 20. The fourth is rejected
  // although pictures are left, because the limit is 3.
  for (let count = 0; count < 3; count++) await re().sendCyclicityActivityCollectExchange(3, 1);
  await expect(re().sendCyclicityActivityCollectExchange(3, 1)).rejects.toBeTruthy();
  expect([player.owns(PICTURE), re().getCollectCount(3)]).toEqual([14, 3]);
  expect(re().isOpen(CyclicityType.summon)).toBe(false);
});

/** Tests of the fortune festival (四海招福), where players do tasks, exchange items, and claim rewards for payments. */
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { ShzfProxy } from '../../../model/shzf/ShzfProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Opens the festival screen anew for each test and works through its tabs like a player. Item
 * counts start from known amounts, so each expected number is the start plus the rewards minus the
 * costs. `back` returns to the festival screen after each step that can open other screens on top.
 */
const SCREEN = 'ShzfMainView';
/**
 * Positions of the tabs in their sorted order, not their ids.
 */
const TABS = { exchange: 1, days: 2 };
let player: TestPlayer;

beforeEach(async () => {
  const items = { [eItem.DIAMONDS]: 100, [eItem.ZhaoMuQuan]: 0 };
  ({ player } = await game({ player: { level: 11, items }, open: 'MainCityView' }));
  // Replaces the payment platform before any product is requested or bought.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(eGetWay.Shzf);
  await player.wait(500);
});

/**
 * Waits first, so that the screens that follow a purchase or reward have opened, then closes them
 * one by one. The festival screen has to be open below them, or the loop has nothing to stop at.
 */
const back = async () => {
  await player.wait(500);
  while (player.screen !== SCREEN) await player.close();
};

it('gives rewards for a day with a payment, and for the total of all payments', async () => {
  await player.choose('listTab', TABS.exchange);
  expect(player.text('btnTake', { row: 3 })).toBe('￥12购买');
  await player.tap('btnTake', { row: 3 });
  await back();
  // The purchase adds 120 diamonds to the first 100.
  expect([player.owns(eItem.DIAMONDS), player.owns(eItem.ZhaoMuQuan), player.text('lbVip', { row: 3 })]).toEqual([
    220,
    2,
    '2/3',
  ]);
  await player.choose('listTab', TABS.days);
  await player.tap('btnTake', { row: 0 });
  await back();
  // The reward raises the tickets from 2 to 3. The claimed milestone was in row 0 and is now found
  // in row 3, behind the open ones.
  expect([player.owns(eItem.ZhaoMuQuan), player.sees('imgDone', { row: 3 })]).toEqual([3, true]);
  await player.choose('listTab', 4);
  await player.tap('btnTake', { row: 0 });
  await back();
  // This reward adds 60 diamonds to the 220.
  expect(player.owns(eItem.DIAMONDS)).toBe(280);
});

it('has free and paid offers in the exchange, and more of them at the weekend', async () => {
  const rows = () => [...ShzfProxy.re.activityMap.values()][0].getFilteredShzfExchangeRefs().length;
  const [activityId] = ShzfProxy.re.activityMap.keys();
  // Sends the request without the screen, so that a refusal has to come from the server.
  const buy = (refId: number) => SocketClient.it.send(CmdCode.ShzfBuy, { activityId, refId });
  await player.choose('listTab', TABS.exchange);
  expect([rows(), player.text('btnTake', { row: 0 }), RPMgr.isShow(RPPathMgr.prePath(eFnId.Shzf))]).toEqual([
    4,
    '免费',
    true,
  ]);
  await player.tap('btnTake', { row: 0 });
  await back();
  // The free offer was what lit the red dot, so taking it turns the dot off.
  expect(RPMgr.isShow(RPPathMgr.prePath(eFnId.Shzf))).toBe(false);
  // Sold-out offers are at the end of the list.
  expect([player.text('btnTake', { row: 0 }), player.sees('imgDone', { row: 3 })]).toEqual(['购买', true]);
  await expect(buy(1)).rejects.toBeTruthy();
  await expect(buy(5)).rejects.toBeTruthy();
  // The free offer has moved to the end, so row 0 is now a paid one. It costs 20 of the 100
  // diamonds.
  await player.tap('btnTake', { row: 0 });
  await back();
  expect(player.owns(eItem.DIAMONDS)).toBe(80);
  await player.wait(2 * Day);
  await back();
  // One more offer than the 4 at the start, after the clock has moved on by two days.
  expect(rows()).toBe(5);
});

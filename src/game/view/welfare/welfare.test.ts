/** Tests the monthly sign-in and the seven-day sign-in on the rewards screen. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { SevenDaySignProxy } from '../../../model/welfare/SevenDaySignProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { rowOf } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays the sign-in screens through a test player against a sandbox game server, and checks both
 * what the screen shows and what the player owns. Each test starts from a fresh level 5 game, and
 * the three shared variables are replaced before it. Tests change the server's record through
 * merchant or server to set up missed days, payments and login days. Several also send requests
 * straight through SocketClient, to check that the server refuses what the screen doesn't offer.
 */
let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 5 } }));
  merchant = player.record;
});

/**
 * Asks RPMgr for the badge by its path, so it works whichever screen is open.
 */
const isLit = (fnId: eFnId) => RPMgr.isShow(RPPathMgr.prePath(fnId));
/**
 * Rows count from 0, so row 0 is day 1.
 */
const signIn = (row: number) => player.choose('list', row);
const days = () => player.text('lbDay');

it('opens the monthly sign-in from the city screen, and removes its badge after the sign-in', async () => {
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
  const before = player.owns(eItem.DIAMONDS);
  expect(player.hasBadge(`MainCityIconItem${eFnId.welfare}`)).toBe(true);
  await player.tap(`MainCityIconItem${eFnId.welfare}`);
  await signIn(0);
  expect([player.screen, player.text('titleName'), days(), player.owns(eItem.DIAMONDS) - before]).toEqual([
    'WelfareDialog',
    '每日签到',
    '1天',
    20,
  ]);
  // Signing in for the month must clear only its own badge. The seven-day sign-in still has a
  // reward waiting, so its badge stays lit.
  expect([isLit(eFnId.monthSignIn), isLit(eFnId.sevenDaySign)]).toEqual([false, true]);
});

it('opens the tab page that a link leads to, even if the player has chosen another tab before', async () => {
  await player.open('WelfareDialog');
  const seen: string[] = [];
  // The second round repeats the steps with the dialog already open, when the link has to override
  // the tab that was just chosen.
  for (let time = 0; time < 2; time++) {
    await player.choose('listTab', 1);
    seen.push(player.text('titleName'));
    await player.open('WelfareDialog', [eFnId.monthSignIn]);
    seen.push(player.text('titleName'));
  }
  const [first] = seen;
  expect(seen).toEqual([first, '每日签到', first, '每日签到']);
  // Without this check, the test would also pass if tab 1 were the monthly sign-in itself, as all
  // four titles would be equal.
  expect(first).not.toBe('每日签到');
});

it('gives the rewards of missed days for diamonds, at a rising price', async () => {
  // Registering five days earlier makes today day 6. The free sign-in takes day 1, which leaves
  // days 2 to 6, rows 1 to 5, to be made up.
  merchant.registerTime -= 5 * Day;
  await player.open('WelfareDialog', [eFnId.monthSignIn]);
  // Players can claim missed days only after today's free sign-in. Before that, a tap shows details of the reward.
  await signIn(1);
  expect(player.screen).toBe('ItemInfoDialog');
  await player.close();
  await signIn(0);
  const prices: number[] = [];
  for (const row of [1, 2, 3, 4, 5]) {
    const before = player.owns(eItem.DIAMONDS);
    await signIn(row);
    await player.tap('btnConfirm');
    prices.push(before - player.owns(eItem.DIAMONDS));
  }
  // Signing in for the missed fifth day costs 60 diamonds, but its reward is 30 diamonds.
  expect([prices, days(), player.text('lbProgress')]).toEqual([[20, 40, 60, 60 - 30, 60], '6天', '6/30']);
  // All six days are signed by now, so the server must refuse a further request too.
  await expect(SocketClient.it.send(CmdCode.MonthSignIn, { type: 2 })).rejects.toBe(2502);
  // At midnight, the player can claim the reward of the next day without opening the screen again.
  server.ahead(13 * Hour);
  await player.wait(400);
  // Closes whatever has opened on top since midnight, because the progress text is read from the
  // rewards dialog.
  while (player.screen !== 'WelfareDialog') await player.close();
  expect(player.text('lbProgress')).toBe('7/30');
  await signIn(6);
  expect(days()).toBe('7天');
});

it("doesn't suggest a payment when the player signs in with a double tap", async () => {
  await player.open('WelfareDialog', [eFnId.monthSignIn]);
  for (const _ of [1, 2]) {
    // Taps the row directly, with 100 ms between the taps, to imitate a double tap.
    tap(rowOf(player.find('list'), 0)!);
    await player.wait(100);
  }
  const after = [days(), player.screen];
  await player.wait(400);
  // After a longer pause, the same tap does open the payment dialog. This shows that the second
  // quick tap was ignored, and not that there was nothing to offer.
  await signIn(0);
  expect([after, player.screen]).toEqual([['1天', 'WelfareDialog'], 'CommonAlertDialog']);
});

it('gives the reward of the day once more after a payment', async () => {
  await player.open('WelfareDialog', [eFnId.monthSignIn]);
  await signIn(0);
  await signIn(0);
  expect([player.screen, player.text('htmlContent')]).toEqual([
    'CommonAlertDialog',
    '当天充值任意金额可额外获得一次奖励',
  ]);
  await player.tap('btnCancel');
  // The same request is sent twice in this test: here it is refused for lack of a payment, and at
  // the end because the extra reward has been claimed.
  await expect(SocketClient.it.send(CmdCode.MonthSignIn, { type: 3 })).rejects.toBe(2504);
  server.count(merchant, 'pay', 600);
  // Gives the client time to learn of the payment. Without that, the next tap could show the
  // payment dialog again.
  await player.wait(20);
  const before = player.owns(eItem.DIAMONDS);
  await signIn(0);
  expect([player.owns(eItem.DIAMONDS) - before, player.screen]).toEqual([20, 'WelfareDialog']);
  await expect(SocketClient.it.send(CmdCode.MonthSignIn, { type: 3 })).rejects.toBe(104);
});

it('gives a reward for each of the first seven login days, in any order', async () => {
  server.count(merchant, 'loginDay', 2);
  await player.open('SevenDaySignView');
  await player.tap('item5');
  // Opening and closing the details of a reward must leave day 5 selected, which the tip text then
  // confirms.
  await player.choose('listReward', 0);
  await player.close();
  expect([player.text('lbTip'), player.sees('btnClaim')]).toEqual(['登录5天可以领取奖励', false]);
  await player.tap('item2');
  await player.tap('btnClaim');
  expect(player.screen).toMatch(/Reward|Clothes|Dress/);
  // The number of reward pop-ups depends on the reward, so the loop closes them until the sign-in
  // screen is in front.
  while (player.screen !== 'SevenDaySignView') await player.close();
  // Day 2 is claimed before day 1, so a reward is still waiting, and both the button and the badge
  // must stay.
  expect([SevenDaySignProxy.re.receivedRefId, player.sees('btnClaim'), isLit(eFnId.sevenDaySign)]).toEqual([
    [2],
    true,
    true,
  ]);
  // Day 2 is refused because it has been claimed, day 4 because the player hasn't logged in on
  // enough days.
  for (const refId of [2, 4]) {
    await expect(SocketClient.it.send(CmdCode.SevenDaySign, { refId })).rejects.toBe(refId === 2 ? 1403 : 2505);
  }
});

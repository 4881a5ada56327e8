/** Tests the card flip (妙手翻牌): turning over cards, doing tasks, getting packs, and the end of an activity round. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { FlopProxy } from '../../../model/flop/FlopProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Each test starts with a new game: a level 10 player with 4 tickets, looking at the main screen.
 * The tests act mostly through taps as a player would, and then compare the ticket count with the
 * state in `FlopProxy`. Within a test the counts build on each other, so changing one step shifts
 * the numbers expected after it.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ player: { level: 10, items: { [eItem.FlopCost]: 4 } }, open: 'FlopMainView' }));
  // Vitest runs the returned function after each test, so a fixed `Math.random` doesn't leak into
  // the next one.
  return () => vi.restoreAllMocks();
});

it('takes a ticket for each card, and deals new cards once the player has found the main prize', async () => {
  // Makes the draw predictable. With 0.5 the card at place 7 leaves the player in the same stage;
  // the value 0 set further down finds the main prize.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await player.choose('list', 7);
  expect([player.owns(eItem.FlopCost), [...FlopProxy.re.flopInfos.keys()]]).toEqual([3, [7]]);
  await player.close();
  // Choosing the same card again must not cost a ticket: the count stays at 3, and the details of
  // the item open instead.
  await player.choose('list', 7);
  expect([player.owns(eItem.FlopCost), player.screen]).toEqual([3, 'ItemInfoDialog']);
  await player.close();
  luck.mockReturnValue(0);
  await player.tap('btnFlop');
  // The second flip leaves 3 - 1 = 2 tickets. Finding the main prize moves the player to stage 2,
  // whose cards are all closed, so the map is empty.
  expect([player.owns(eItem.FlopCost), FlopProxy.re.stageId, FlopProxy.re.flopInfos.size]).toEqual([2, 2, 0]);
  // Closes whatever lies over the main screen, without relying on how many dialogs the prize
  // opened.
  while (player.screen !== 'FlopMainView') await player.close();
  expect(player.text('lbHeading')).toBe('第二关');
});

it('shows no badge for cards if all of them are turned over', async () => {
  expect(player.hasBadge('btnFlop')).toBe(true);
  // Fills places 0 to 19 directly in the client's proxy; the server isn't told about these cards.
  for (let place = 0; place < 20; place++) FlopProxy.re.flopInfos.set(place, 101);
  // Changing the map sends no message, so the extra ticket is what makes the badges update. It
  // also means that a lack of tickets can't be why the badge goes off.
  server.give(player.record, [[eItem.FlopCost, 1]]);
  await player.wait(100);
  expect(player.hasBadge('btnFlop')).toBe(false);
});

it('gives a free pack once a day, and the reward of a task once', async () => {
  const her = player.record;
  server.count(her, 'extend', 1, 1);
  await player.tap('btnGift');
  await player.tap('btnTake', { row: 0 });
  await player.close();
  // The free pack adds 5 tickets to the first 4.
  expect([player.owns(eItem.FlopCost), player.text('btnTake', { row: 0 })]).toEqual([9, '已领取']);
  await player.close();
  await player.tap('btnTask');
  await player.tap('btnTake', { row: 0 });
  // The task adds 3 more: 9 + 3 = 12.
  expect(player.owns(eItem.FlopCost)).toBe(12);
  // Sends both claims again through the proxy, past the buttons, to prove that the requests
  // themselves are refused.
  await expect(FlopProxy.re.sendFlopTakeTaskReward(12)).rejects.toBeTruthy();
  await expect(FlopProxy.re.sendFlopTakeGiftReward(1, 1)).rejects.toBeTruthy();
  await player.wait(Day);
  // A day later the same pack can be claimed again, which gives 12 + 5 = 17.
  await FlopProxy.re.sendFlopTakeGiftReward(1, 1);
  expect(player.owns(eItem.FlopCost)).toBe(17);
});

it('sells a pack for real money', async () => {
  SdkPlatform.instance = new SdkForTest();
  // The products must be loaded first, because the next line looks one up by its id.
  await RechargeProxy.re.requestRechargeProducts();
  const product = RechargeProxy.re.getRechargeVOByProductId(4101);
  RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.flopType, true);
  await player.wait(1000);
  // The paid pack adds 20 tickets to the first 4 and counts as one purchase of pack 3.
  expect([player.owns(eItem.FlopCost), FlopProxy.re.getGiftBuyCount(3), FlopProxy.re.hasGiftRed()]).toEqual([
    24,
    1,
    true,
  ]);
});

it('takes unused tickets back when an activity round ends, and shows the next round without a reload', async () => {
  const path = RPPathMgr.prePath(eFnId.Flop);
  await player.close();
  expect(RPMgr.isShow(path)).toBe(true);
  await player.wait(3 * Day);
  // After three days the old tickets are gone, yet the activity is open again at stage 1: the next
  // round has already begun.
  expect([player.owns(eItem.FlopCost), FlopProxy.re.isOpen(), FlopProxy.re.stageId]).toEqual([0, true, 1]);
  // Leaves time for the badge to be worked out again before it is checked.
  await player.wait(1000);
  expect(RPMgr.isShow(path)).toBe(true);
});

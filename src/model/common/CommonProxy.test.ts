/**
 * Tests of short texts that the server stores for the client, such as the time when the player last opened a screen, or
 * the list of players who hide their VIP level.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { error } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { AppFacade } from '../../framework/AppFacade';
import { CmdCode } from '../../runtime/net/CmdCode';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ItemProxy } from '../item/ItemProxy';
import { CommonName } from './CommonName';
import { CommonProxy } from './CommonProxy';

const HOUR = 3_600_000;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game());
});

describe('the check whether something happens for the first time today', () => {
  it('returns false after the first time, and true again after midnight on the server', async () => {
    const { re: common } = CommonProxy;
    // Both checks read the same stored text but compare days in different ways, so each moment is
    // tested with the pair.
    const first = () => [common.getIsDayFirst(CommonName.PetLottery), common.isSameDayFirst(CommonName.PetLottery)];
    const seen = [first()];
    // The server's clock starts at noon, so this wait ends on the same day.
    await player.wait(11.9 * HOUR);
    common.dayFirstUpdate(CommonName.PetLottery);
    // dayFirstUpdate doesn't return the promise of its request, and the client keeps the new time
    // only after the reply, so the test has to let some time pass here.
    await player.wait(20);
    seen.push(first());
    // Moves the clock from about 23:54 to 00:06, so the time stored twelve minutes ago now belongs
    // to the previous day.
    await player.wait(0.2 * HOUR);
    seen.push(first());
    expect(seen).toEqual([
      [true, true],
      [false, false],
      [true, true],
    ]);
  });

  it("still returns true if the server failed to store today's time", async () => {
    // The stored text changes only after a successful reply, so a failed request leaves no time
    // behind and the check stays true.
    server.answer(CmdCode.PlayerAppendInfoSave, error(1));
    CommonProxy.re.dayFirstUpdate(CommonName.WishTree1);
    await player.wait(20);
    expect(CommonProxy.re.getIsDayFirst(CommonName.WishTree1)).toBe(true);
  });

  // The expected pair is getIsDayFirst, then isSameDayFirst. They differ only for the empty text,
  // which getIsDayFirst excludes explicitly. 'abc' becomes NaN, which matches no day.
  it.each([
    ['empty', '', [false, true]],
    ['not a number', 'abc', [true, true]],
  ])('works even if the stored text is %s', async (_, value, expected) => {
    const { re: common } = CommonProxy;
    await common.sendPlayerAppendInfoSave('Dream', value);
    expect([common.getIsDayFirst('Dream'), common.isSameDayFirst('Dream')]).toEqual(expected);
  });
});

it('reads stored texts as JSON, and returns the default if there is none', async () => {
  const { re: common } = CommonProxy;
  await common.sendPlayerAppendInfoSave('VipGift', '0');
  // A stored 0 is falsy but still a value, so it must win over the default 5.
  expect([common.getJson('VipGift', 5), common.getJson('Cornucopia', 5), common.getJson('Cornucopia')]).toEqual([
    0,
    5,
    null,
  ]);
});

it("hides the player's VIP level and shows it again, and keeps the choices of other players", async () => {
  const { re: common } = CommonProxy;
  // Another player has hidden their VIP level since this player logged in.
  server.world.state<Record<string, string>>('appends', () => ({})).VipCustomerHead = '[7]';
  const hidden = () => [7, 10001].filter((id) => common.getVipCustomerHeadPlayerId(id));
  await common.setVipCustomerHeadPlayerId(10001);
  const once = hidden();
  // Two toggles started together must run one after the other: the first removes 10001 and leaves
  // [7], the second reloads that list and adds 10001 again. If they overlapped, both could find
  // 10001 hidden and both remove it.
  await Promise.all([common.setVipCustomerHeadPlayerId(10001), common.setVipCustomerHeadPlayerId(10001)]);
  expect([once, hidden()]).toEqual([
    [7, 10001],
    [7, 10001],
  ]);
  await common.setVipCustomerHeadPlayerId(10001);
  expect(hidden()).toEqual([7]);
  server.answer(CmdCode.GlobalAppendInfoSave, {});
  // '[' can't be parsed, while '5' and 'null' are valid JSON but not lists. Each must count as an
  // empty list, or the lookup with includes would throw.
  for (const nonsense of ['[', '5', 'null']) {
    await common.sendGlobalAppendInfoSave(CommonName.VipCustomerHead, nonsense);
    expect(hidden()).toEqual([]);
  }
});

// The expected numbers are the calls of dealOClock and deal5Clock: hour 0 triggers only the first,
// hour 5 only the second, and hour 6 neither, though the notification is sent each time.
it.each([
  [0, [1, 0]],
  [5, [0, 1]],
  [6, [0, 0]],
])('notifies all features when hour %i begins', async (hour, expected) => {
  const resets = [vi.spyOn(ItemProxy.re, 'dealOClock'), vi.spyOn(ItemProxy.re, 'deal5Clock')];
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  server.push(player.id, CmdCode.HourRefreshBc, { hour });
  await player.wait(20);
  expect(resets.map((reset) => reset.mock.calls.length)).toEqual(expected);
  expect(told).toHaveBeenCalledWith(CmdCode.HourRefreshBc, hour);
});

/** Tests that daily and weekly limits are reset for players who are in the game at midnight. */
import { expect, it, vi } from 'vitest';
import { error } from '../../sandbox/game/GameError';
import { startOfWeek, weekOf } from '../../sandbox/game/serverZone';
import { table } from '../../sandbox/tables';
import type { GetAwayRef } from '../core/config/GetAwayRefMgr';
import { Hour, Minute } from '../core/defs/Constants';
import { eShopId } from '../core/defs/eShopId';
import { Node } from '../engine';
import { AppFacade } from '../framework/AppFacade';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { GuildProxy } from '../model/guild/GuildProxy';
import { GetWayMgr } from '../model/jump/GetWayMgr';
import { TalentRecruitProxy } from '../model/talent/TalentRecruitProxy';
import { CmdCode } from '../runtime/net/CmdCode';
import { SocketClient } from '../runtime/net/SocketClient';
import { game } from '../testing/game';

/**
 * Until midnight, the server reports this number for everything that it counts per day or week. If a proxy still has
 * the number after midnight, the proxy wasn't updated.
 */
const OFTEN = 7_654_321;
/**
 * `OFTEN` marks counts from before midnight. Some proxies store a limit minus the count, so a number this close to
 * `-OFTEN` is also from before midnight.
 */
const NEAR = 1000;

/** Fields that may keep old numbers after midnight, with the reason. */
const kept: Record<string, string> = {
  'ADProxy.adInfo': 'the server only sends this to players who have watched an advertisement',
  [`ShopProxy.shops.map.${eShopId.buildingStarShop}`]:
    'shops with changing items are requested when the player opens them',
};

/**
 * Returns the paths of all fields in `value` that contain a count from before midnight. Such numbers are close to
 * `OFTEN` or `-OFTEN`.
 */
function countsIn(value: unknown, path: string, seen = new Set<unknown>()): string[] {
  if (typeof value === 'number' || typeof value === 'bigint')
    return Math.abs(Math.abs(Number(value)) - OFTEN) < NEAR ? [path] : [];
  if (!value || typeof value !== 'object' || value instanceof Node || seen.has(value) || path in kept) return [];
  seen.add(value);
  const parts = value instanceof Map ? [...value] : Object.entries(value);
  return parts.flatMap(([key, part]) => countsIn(part, `${path}.${key}`, seen));
}

const counts = () =>
  [...AppFacade.it.model.proxyMap.values()].flatMap((proxy) => countsIn(proxy, proxy.getProxyName()));

it('resets on Monday what was counted on Sunday', async () => {
  const { player, server } = await game({ player: { level: 25 } });
  await GuildProxy.re.sendGuildApplyReqMsg();
  server.stateOf(player.record, 'guildBossRewards', () => ({ week: weekOf(server.now()), refIds: [OFTEN] }));
  await player.leave();
  const monday = startOfWeek(weekOf(server.now()) + 1);
  while (server.now() < monday - 2 * Hour) await player.wait(Hour);
  const { used } = server;
  vi.spyOn(server, 'used').mockImplementation((who, name, period) => {
    const isDone = who.openId && server.now() < monday && period !== 'month' && period !== 'ever';
    return isDone ? OFTEN : used.call(server, who, name, period);
  });

  await player.enter('tester');
  await player.open('MainCityView');
  for (const { id } of table<GetAwayRef>('GetAwayRef')) {
    GetWayMgr.it.pushMediatorOfId(id);
    await player.wait(100);
    ViewMgr.it.popAllWithoutMainUI();
  }
  expect(counts().length).toBeGreaterThan(100);
  await player.wait(monday - server.now() + Minute);
  expect(counts()).toEqual([]);
});

it('sends nearly all requests only once at midnight', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 25 } });
  server.ahead(12 * Hour - Minute);
  await player.wait(Minute / 2);
  const send = vi.spyOn(SocketClient.it, 'send');
  await player.wait(Minute);
  const counts = new Map<string, number>();
  for (const call of send.mock.calls) {
    // Heartbeats are sent every half minute, and also at each full hour.
    if (call[0] === CmdCode.HeartBeat) continue;
    const asked = JSON.stringify(call);
    counts.set(asked, (counts.get(asked) ?? 0) + 1);
  }
  expect(counts.size).toBeGreaterThan(50);
  expect([...counts].filter(([, count]) => count > 2)).toEqual([]);
  expect([...counts].filter(([, count]) => count > 1).length).toBeLessThan(15);
});

it('asks twice more without a message if the server refuses to send the new numbers at midnight', async () => {
  const { player, server } = await game({ player: { level: 25 } });
  const update = vi.spyOn(TalentRecruitProxy.re, 'dealOClock');
  const tips = vi.spyOn(UIHelper, 'showTips');
  server.answer(CmdCode.WishListInfo, error(99, 'closed'));
  server.ahead(12 * Hour - Minute);
  await player.wait(Minute);
  const atMidnight = update.mock.calls.length;
  await player.wait(Hour);
  expect([atMidnight, update.mock.calls.length]).toEqual([1, 3]);
  expect(tips.mock.calls.filter(([text]) => text === 'closed').length).toBe(1);
});

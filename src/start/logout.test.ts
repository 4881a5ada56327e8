/** Tests that a logout removes all data of the player, so that the next player doesn't see any of it. */
import { inspect } from 'node:util';
import { expect, it } from 'vitest';
import { collectReports } from '../engine/testing/reports';
import { AppFacade } from '../framework/AppFacade';
import type { BaseProxy } from '../framework/BaseProxy';
import { Dictionary } from '../framework/Dictionary';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { game } from '../testing/game';

/** Fields that keep their values after a logout, because they don't belong to the account. */
const kept = [
  'FuncOpenProxy.shownIds',
  'DynamicActivityProxy.limitCaravanRP',
  'WelfareProxy.isEggShown',
  'WxShareProxy.myInviterData',
  'WxShareProxy.search',
];

type Fields = Record<string, any>;

/** Test object that can replace any other: reading a property or calling a method returns the object itself. */
const anything: object = new Proxy(() => {}, {
  get: (_, key) => {
    if (key === Symbol.toPrimitive) return () => 1;
    if (key === Symbol.iterator) return [][Symbol.iterator];
    return key === 'then' ? undefined : anything;
  },
  apply: () => anything,
});

/**
 * Puts a test value into an empty field, because a short test leaves many fields empty that are filled in a long
 * session.
 */
function fill(fields: Fields, name: string) {
  const value = fields[name];
  if (value instanceof Map || value instanceof Dictionary) value.set(1, anything);
  else if (value instanceof Set) value.add(1);
  else if (Array.isArray(value)) value.push(anything);
  else if (value?.constructor === Object) value.something = anything;
  else if (typeof value === 'boolean') fields[name] = !value;
  else if (value === '') fields[name] = 'something';
  else if (value === 0n) fields[name] = 1n;
  else if (value === 0 || value === -1) fields[name] = 1;
  else fields[name] ??= anything;
}

/**
 * Returns true if a field already has content. The test doesn't change such fields, because they may contain constant
 * data.
 */
const isFull = (value: any) => !!(value?.size ?? value?.count ?? (value && Object.keys(value).length));

it("clears the player's data in all proxies at logout", async () => {
  const { player } = await game({ open: 'MainCityView' });
  const proxies = [...AppFacade.it.model.proxyMap.values()] as (BaseProxy & Fields)[];
  for (const proxy of proxies) for (const name of Object.keys(proxy)) if (!isFull(proxy[name])) fill(proxy, name);
  await player.leave();
  const left: Fields = {};
  for (const proxy of proxies) {
    const fresh = new (proxy.constructor as new () => typeof proxy)();
    fresh.onRegister();
    for (const name of Object.keys(proxy)) {
      const path = `${proxy.getProxyName()}.${name}`;
      if (!kept.includes(path) && inspect(proxy[name]) !== inspect(fresh[name])) left[path] = proxy[name];
    }
  }
  expect(left).toEqual({});
});

it('closes several open screens without errors', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 14 } });
  await player.open('TalentInfoView');
  await player.open('TalentBattleInfoDialog', [900001]);
  await player.tap('boxVehicle');
  expect(player.screen).toBe('VehicleListView');
  const reports = collectReports();
  await player.leave();
  expect(reports).toEqual([]);
});

it("doesn't show remaining tips to the next player", async () => {
  const { player } = await game({ open: 'MainCityView' });
  for (let tip = 0; tip < 30; tip++) UIHelper.showTips(`tip ${tip}`);
  await player.leave();
  await player.wait(5_000);
  expect(player.tip()).toBeUndefined();
});

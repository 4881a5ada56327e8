/** Whoever leaves takes all that is hers along: the next player meets every proxy as new. */
import { inspect } from 'node:util';
import { expect, it } from 'vitest';
import { collectReports } from '../engine/testing/reports';
import { AppFacade } from '../framework/AppFacade';
import type { BaseProxy } from '../framework/BaseProxy';
import { Dictionary } from '../framework/Dictionary';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { game } from '../testing/game';

/** What stays on purpose, as it belongs to the run of the client or to the channel, not to the account. */
const kept = [
  'FuncOpenProxy.shownIds',
  'DynamicActivityProxy.limitCaravanRP',
  'WelfareProxy.isEggShown',
  'WxShareProxy.myInviterData',
  'WxShareProxy.search',
];

type Fields = Record<string, any>;

/** Stands for any record: whatever is read from it or called on it gives itself. */
const anything: object = new Proxy(() => {}, {
  get: (_, key) => {
    if (key === Symbol.toPrimitive) return () => 1;
    if (key === Symbol.iterator) return [][Symbol.iterator];
    return key === 'then' ? undefined : anything;
  },
  apply: () => anything,
});

/** A session in a test leaves much empty that a long one fills: here it gets something, as far as its kind can be told. */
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

/** Tables of constants are full from the beginning. */
const isFull = (value: any) => !!(value?.size ?? value?.count ?? (value && Object.keys(value).length));

it('leaves nothing of an account in any proxy', async () => {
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

it('draws nothing anew beneath the screens that close', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 14 } });
  await player.open('TalentInfoView');
  await player.open('TalentBattleInfoDialog', [900001]);
  await player.tap('boxVehicle');
  expect(player.screen).toBe('VehicleListView');
  const reports = collectReports();
  await player.leave();
  expect(reports).toEqual([]);
});

it('has no tip for her left to show to who comes next', async () => {
  const { player } = await game({ open: 'MainCityView' });
  for (let tip = 0; tip < 30; tip++) UIHelper.showTips(`tip ${tip}`);
  await player.leave();
  await player.wait(5_000);
  expect(player.tip()).toBeUndefined();
});

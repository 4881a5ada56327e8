/** What is found by name, over all sources: a class that stands has every operation that others call. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { classRegistry } from '../engine';
import { collectReports } from '../engine/testing/reports';
import { AppFacade } from '../framework/AppFacade';
import { BaseProxy } from '../framework/BaseProxy';
import { callNamed, ownerOf } from '../framework/callByName';
import { layRoutes } from '../game/view/common/redpoint/badgeRoutes';
import { badgeControllers } from '../redpoint/badgeControllers';
import { game } from '../testing/game';
import { takeClasses } from './takeClasses';

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|testing\/|^gen\//.test(file))
  .map((file) => readFileSync(join('src', file), 'utf8'));

/** The pairs of names that the sources hold in this form, each once. */
function pairs(form: RegExp): [owner: string, operation: string][] {
  const found = sources.flatMap((source) => [...source.matchAll(form)].map(([, ...pair]) => pair.join('.')));
  return [...new Set(found)].map((pair) => pair.split('.') as [string, string]);
}

/** What a class keeps is asked for like what it does. */
const has = (owner: any, operation: string) => !!owner && operation in owner;

describe('every operation stands that is called by name', () => {
  beforeAll(() => game());

  it('of classes', () => {
    const calls = pairs(/'([A-Z]\w+)',\s*'([a-z]\w+)'/g);
    const standing = calls.filter(([name, operation]) => ownerOf(name, operation));
    expect(standing).toContainEqual(['PlayerProxy', 'sendPlayerAllData']);
    expect(standing.filter(([name, operation]) => !has(ownerOf(name, operation), operation))).toEqual([]);
  });

  it('of badge controllers, none of which is left alone', () => {
    const routes = [...layRoutes().values()].flat().map((route) => route.split('.') as [string, string]);
    const calls = [...routes, ...pairs(/'(\w+)\.(\w+)'/g)].filter(([name]) => badgeControllers.has(name));
    expect(calls).toContainEqual(['RPCommonCtrl', 'checkRPToggle']);
    expect(calls.filter(([name, operation]) => !has(badgeControllers.get(name), operation))).toEqual([]);
    // Those that follow no news are called by their own feature.
    const users = (name: string) => sources.filter((source) => new RegExp(`\\b${name}\\b`).test(source)).length;
    const silent = [...badgeControllers].filter(([, { follows }]) => !Object.keys(follows).length);
    expect(silent.filter(([name]) => users(name) < 2)).toEqual([]);
  });
});

it('has a proxy that no list names start last', async () => {
  await game();
  takeClasses({ './a.ts': { NewProxy: proxy('NewProxy') } });
  expect([...AppFacade.it.model.proxyMap.keys()].at(-1)).toBe('NewProxy');
});

const proxy = (name: string) =>
  class extends BaseProxy {
    static override readonly NAME = name;
  };

describe('at run time a fault of this kind goes into the log, and the player plays on', () => {
  afterEach(() => vi.unstubAllGlobals());

  it.each<[fault: string, run: () => unknown, report: string]>([
    [
      'a missing operation',
      () => callNamed('HalfBuilt', 'open'),
      'HalfBuilt lacks the operation open, which is called by name',
    ],
    [
      'two classes of one name',
      () => takeClasses({ './a.ts': { Twin: class {} }, './b.ts': { Twin: class {} } }),
      'two classes are called Twin',
    ],
    [
      'two proxies of one name',
      () => takeClasses({ './a.ts': { A: proxy('BagProxy'), B: proxy('BagProxy') } }),
      'two classes are called BagProxy',
    ],
  ])('%s', (_, run, report) => {
    classRegistry.add('HalfBuilt', class {});
    const reports = collectReports();
    run();
    expect(reports).toEqual([report]);
  });
});

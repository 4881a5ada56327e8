/** Some code calls methods by the names of class and method. These tests check that all such methods exist. */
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

/**
 * Read as text and not imported, so the tests below can search for names that appear only inside
 * strings. Paths are relative to the folder in which the tests run.
 */
const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|testing\/|^gen\//.test(file))
  .map((file) => readFileSync(join('src', file), 'utf8'));

/** Returns all pairs of class and method that match a pattern in the source files. Each pair is returned once. */
function pairs(form: RegExp): [owner: string, operation: string][] {
  // The first element of each match, the whole text, is dropped and the two groups are joined with
  // a dot, because a `Set` compares arrays by identity but strings by content. Splitting again is
  // exact since `\w+` can't contain a dot. `form` needs the `g` flag, or `matchAll` throws.
  const found = sources.flatMap((source) => [...source.matchAll(form)].map(([, ...pair]) => pair.join('.')));
  return [...new Set(found)].map((pair) => pair.split('.') as [string, string]);
}

/** Returns true if `owner` has this method or property. `callByName` can also read properties. */
const has = (owner: any, operation: string) => !!owner && operation in owner;

describe('all methods that are called by name exist', () => {
  beforeAll(() => game());

  it('in classes', () => {
    const calls = pairs(/'([A-Z]\w+)',\s*'([a-z]\w+)'/g);
    // The pattern also matches neighbouring strings that have nothing to do with calls by name.
    // Pairs for which `ownerOf` finds no owner are dropped here.
    const standing = calls.filter(([name, operation]) => ownerOf(name, operation));
    // Guards against a pattern that no longer matches the sources: with an empty list, the next
    // check would pass without testing anything.
    expect(standing).toContainEqual(['PlayerProxy', 'sendPlayerAllData']);
    expect(standing.filter(([name, operation]) => !has(ownerOf(name, operation), operation))).toEqual([]);
  });

  it('in badge controllers, and every badge controller is used', () => {
    const routes = [...layRoutes().values()].flat().map((route) => route.split('.') as [string, string]);
    // Quoted text with one dot can also be something else, for example a file name, so only pairs
    // that start with the name of a badge controller count.
    const calls = [...routes, ...pairs(/'(\w+)\.(\w+)'/g)].filter(([name]) => badgeControllers.has(name));
    expect(calls).toContainEqual(['RPCommonCtrl', 'checkRPToggle']);
    expect(calls.filter(([name, operation]) => !has(badgeControllers.get(name), operation))).toEqual([]);
    // If a controller follows no notifications, its own feature has to call it.
    const users = (name: string) => sources.filter((source) => new RegExp(`\\b${name}\\b`).test(source)).length;
    // A controller is silent if its `follows` has no keys. Its name must then occur as a whole
    // word in at least two source files, since a single file could be just the one that defines
    // it.
    const silent = [...badgeControllers].filter(([, { follows }]) => !Object.keys(follows).length);
    expect(silent.filter(([name]) => users(name) < 2)).toEqual([]);
  });
});

it("puts a proxy last if the fixed order doesn't contain it", async () => {
  await game();
  takeClasses({ './a.ts': { NewProxy: proxy('NewProxy') } });
  expect([...AppFacade.it.model.proxyMap.keys()].at(-1)).toBe('NewProxy');
});

/**
 * Each call creates a new class, so two calls with the same name give two different classes that
 * share one `NAME`. The duplicate case below depends on this: its export keys `A` and `B` differ,
 * and only `NAME` collides.
 */
const proxy = (name: string) =>
  class extends BaseProxy {
    static override readonly NAME = name;
  };

describe('the game continues, but reports', () => {
  afterEach(() => vi.unstubAllGlobals());

  // Each `run` is a function, so that its fault happens inside the test, after `collectReports`
  // has started.
  it.each<[fault: string, run: () => unknown, report: string]>([
    [
      'a missing method',
      () => callNamed('HalfBuilt', 'open'),
      'HalfBuilt lacks the operation open, which is called by name',
    ],
    [
      'two classes with the same name',
      () => takeClasses({ './a.ts': { Twin: class {} }, './b.ts': { Twin: class {} } }),
      'two classes are called Twin',
    ],
    [
      'two proxies with the same name',
      () => takeClasses({ './a.ts': { A: proxy('BagProxy'), B: proxy('BagProxy') } }),
      'two classes are called BagProxy',
    ],
  ])('%s', (_, run, report) => {
    classRegistry.add('HalfBuilt', class {});
    const reports = collectReports();
    run();
    // Requires exactly one report. An exception in `run` would fail the test before this line.
    expect(reports).toEqual([report]);
  });
});

/**
 * What anything costs can be earned, and items' cards name true places. Somebody goes to each place and plays there, as
 * what a table promises may be paid by nobody.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { ClothingSuitRef } from '../../src/core/config/ClothingSuitRefMgr';
import type { GetAwayRef } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { Day } from '../../src/core/defs/Constants';
import { chanceOf } from '../art/brush/random';
import { joined } from '../game/allFeatures';
import { GameServer } from '../game/GameServer';
import { World } from '../game/World';
import { singleTables, table, tables } from '../tables';
import { Earner } from './Earner';
import type { Earning } from './Earnings';

const NOON = Date.UTC(2026, 2, 5, 4);
/** By then a newcomer's gifts, achievements and first times are behind her, and a month of signing in ends on a weekend. */
const LATER = 58 * Day;

const items = table<ItemRef>('ItemRef');
const placeNames = new Map(table<GetAwayRef>('GetAwayRef').map(({ id, name }) => [id, name]));
const placeOf = (way: number) => `${placeNames.get(way)} (${way})`;
/** A source that ends in "_1" is recommended. */
const sourcesOf = ({ obtainMethod }: ItemRef) => obtainMethod.map((way) => Number.parseInt(String(way), 10));

/** By the way there. */
const places = new Map<number, Earning>();
const given = new Map<number, Set<number>>();
const lasting = new Map<number, Set<number>>();
let asked: Map<number, string>;
let server: GameServer;

const folder = mkdtempSync(join(tmpdir(), 'earnings-'));
const file = join(folder, 'world.json');
afterAll(() => rmSync(folder, { recursive: true }));

beforeAll(async () => {
  for (const file of readdirSync(new URL('.', import.meta.url))) {
    if (!/^[a-z]+\.ts$/i.test(file) || /^Earn/.test(file)) continue;
    const { earnings } = await import(/* @vite-ignore */ `./${file.slice(0, -3)}.ts`);
    for (const [way, earn] of Object.entries(earnings)) places.set(Number(way), earn as Earning);
  }
  vi.spyOn(Math, 'random').mockImplementation(chanceOf('earnings'));
  server = new GameServer({ now: () => NOON, file });
  const her = await Earner.join(server, 'earner');
  for (const [way, earn] of places) given.set(way, await her.gainsOf(earn));
  asked = costs(items.filter(({ refId }) => server.sum(her.player, 'spend', refId)));
  await her.stayAway(NOON + LATER - server.now());
  // No further than it takes to find each thing again, and what didn't turn up the first time.
  for (const row of items) {
    for (const way of sourcesOf(row)) {
      const isFound = sourcesOf(row).some((one) => lasting.get(one)?.has(row.refId));
      const earn = places.get(way);
      if (!earn || lasting.has(way) || (gives(way, row.refId) && (isFound || !asked.has(row.refId)))) continue;
      lasting.set(way, await her.gainsOf(earn));
    }
  }
});

/** A suit is had piece by piece. */
const suits = new Map(table<ClothingSuitRef>('ClothingSuitRef').map((suit) => [suit.itemId, suit.clothingRefIds]));

function gives(way: number, refId: number) {
  const goods = suits.get(refId) ?? [refId];
  return goods.every((one) => given.get(way)?.has(one) || lasting.get(way)?.has(one));
}

/** Where it was given, to whoever looks for a place to name. */
const placesOf = (refId: number) => [...given].filter(([, goods]) => goods.has(refId)).map(([way]) => placeOf(way));

it('names on each card only places that give the thing', () => {
  const wrong: Record<string, string> = {};
  for (const row of items) {
    for (const way of sourcesOf(row)) {
      if (gives(way, row.refId)) continue;
      const place = placeOf(way) + (places.has(way) ? ' gives no' : ': nobody in this folder goes there for');
      wrong[place] = `${wrong[place] ?? ''}${row.name} (${placesOf(row.refId).join()}) `;
    }
  }
  expect(wrong).toEqual({});
});

// ---- costs

const COST = /cost|price|consume/i;
/** These name what is paid with, and no count. */
const CURRENCY = /item|resources/i;
/** What a thing sells for, or is said to be worth. */
const NO_COSTS = ['ItemRef.price', 'VipLevelRef.priceShow'];

/** Every item that a cost names, with a column that does, and what she spent besides. */
function costs(spent: readonly ItemRef[]) {
  const all = [tables, singleTables, ...Object.values(joined.activities).map((activity) => activity.tables)];
  const found = new Map(spent.map(({ refId }) => [refId, 'the server']));
  for (const [name, rows] of all.flatMap((one) => Object.entries<readonly object[]>(one as typeof tables))) {
    for (const [column, value] of rows.flatMap((row) => Object.entries(row))) {
      if (!COST.test(column) || NO_COSTS.includes(`${name}.${column}`)) continue;
      const goods = CURRENCY.test(column) ? /(?:^|,)(?:1_)?(\d+)/g : /(?:^|,)1_(\d+)_/g;
      for (const [, refId] of String(value).matchAll(goods)) found.set(Number(refId), `${name}.${column}`);
    }
  }
  return found;
}

it('gives for ever what anything costs, and says where', () => {
  const missing: Record<string, string> = {};
  for (const [refId, cost] of asked) {
    const row = items.find((item) => item.refId === refId);
    const isGiven = joined.refills[refId] || (row && sourcesOf(row).some((way) => lasting.get(way)?.has(refId)));
    if (!isGiven) missing[`${row?.name} (${refId}), asked by ${cost}`] = placesOf(refId).join();
  }
  expect(missing).toEqual({});
});

it('remembers everybody and all that she did, though the server is killed', () => {
  expect(new World(NOON, file).players).toEqual(server.world.players);
});

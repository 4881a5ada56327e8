/**
 * Tests that players can earn every item with which they pay for something, and that items link only to sources that
 * give them. A source is a feature of the game, such as the arena. A test player plays each source, because a data
 * table can promise items that the server never gives.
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
/**
 * Time between the two runs in which the test player collects items. By the second run, gifts for new players are used
 * up, and the rewards for a weekend and for a full month of signing in can be claimed.
 */
const LATER = 58 * Day;

const items = table<ItemRef>('ItemRef');
const placeNames = new Map(table<GetAwayRef>('GetAwayRef').map(({ id, name }) => [id, name]));
const placeOf = (way: number) => `${placeNames.get(way)} (${way})`;
/**
 * Returns the sources that an item links to, as `eGetWay` numbers. The text "5_1" (source 5, recommended) becomes 5.
 */
const sourcesOf = ({ obtainMethod }: ItemRef) => obtainMethod.map((way) => Number.parseInt(String(way), 10));

/** Functions that let the test player earn items from a source, by the source's `eGetWay` number. */
const places = new Map<number, Earning>();
/** Items that each source gave on the test player's first try. */
const given = new Map<number, Set<number>>();
/** Items that each source gave on the test player's second try, when the gifts for new players were used up. */
const lasting = new Map<number, Set<number>>();
/**
 * Items with which players pay for something, by ID. The value tells where the cost is defined, such as a column of a
 * data table.
 */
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
  // To save time, skips sources that have already given the item. But if players pay with the item, they need it again
  // and again, so at least one source must give it a second time.
  for (const row of items) {
    for (const way of sourcesOf(row)) {
      const isFound = sourcesOf(row).some((one) => lasting.get(one)?.has(row.refId));
      const earn = places.get(way);
      if (!earn || lasting.has(way) || (gives(way, row.refId) && (isFound || !asked.has(row.refId)))) continue;
      lasting.set(way, await her.gainsOf(earn));
    }
  }
});

/** Clothes of each suit, by the suit's item ID. Players earn a suit piece by piece. */
const suits = new Map(table<ClothingSuitRef>('ClothingSuitRef').map((suit) => [suit.itemId, suit.clothingRefIds]));

function gives(way: number, refId: number) {
  const goods = suits.get(refId) ?? [refId];
  return goods.every((one) => given.get(way)?.has(one) || lasting.get(way)?.has(one));
}

/** Returns the names of all sources that gave an item, for the message of a failed test. */
const placesOf = (refId: number) => [...given].filter(([, goods]) => goods.has(refId)).map(([way]) => placeOf(way));

it('links each item only to sources that give it', () => {
  const wrong: Record<string, string> = {};
  for (const row of items) {
    for (const way of sourcesOf(row)) {
      if (gives(way, row.refId)) continue;
      const place =
        placeOf(way) + (places.has(way) ? " doesn't give" : ' is played by no file in this folder, but should give');
      wrong[place] = `${wrong[place] ?? ''}${row.name} (${placesOf(row.refId).join()}) `;
    }
  }
  expect(wrong).toEqual({});
});

// ---- costs in the data tables

const COST = /cost|price|consume/i;
/** Matches columns that name only the currency of a cost, without the amount. */
const CURRENCY = /item|resources/i;
/**
 * Columns that match `COST`, although players don't pay them: an item's selling price, and a price that is only shown.
 */
const NO_COSTS = ['ItemRef.price', 'VipLevelRef.priceShow'];

/**
 * Returns the items with which players pay, by ID: those that data tables name as costs, and those that the test player
 * has spent. The value tells where the cost is defined.
 */
function costs(spent: readonly ItemRef[]) {
  const all = [tables, singleTables, ...Object.values(joined.activities).map((activity) => activity.tables)];
  const found = new Map(spent.map(({ refId }) => [refId, 'the server code']));
  for (const [name, rows] of all.flatMap((one) => Object.entries<readonly object[]>(one as typeof tables))) {
    for (const [column, value] of rows.flatMap((row) => Object.entries(row))) {
      if (!COST.test(column) || NO_COSTS.includes(`${name}.${column}`)) continue;
      const goods = CURRENCY.test(column) ? /(?:^|,)(?:1_)?(\d+)/g : /(?:^|,)1_(\d+)_/g;
      for (const [, refId] of String(value).matchAll(goods)) found.set(Number(refId), `${name}.${column}`);
    }
  }
  return found;
}

it('lets long-time players earn each item that they pay with from one of its linked sources', () => {
  const missing: Record<string, string> = {};
  for (const [refId, cost] of asked) {
    const row = items.find((item) => item.refId === refId);
    const isGiven = joined.refills[refId] || (row && sourcesOf(row).some((way) => lasting.get(way)?.has(refId)));
    if (!isGiven) missing[`${row?.name} (${refId}), a cost in ${cost}`] = placesOf(refId).join();
  }
  expect(missing).toEqual({});
});

it('restores all players from the file after the server was killed', () => {
  expect(new World(NOON, file).players).toEqual(server.world.players);
});

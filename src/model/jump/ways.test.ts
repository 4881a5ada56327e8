/** Every way that is named leads somewhere, and every screen is opened by something that a player can tap. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { table, tables } from '../../../sandbox/tables';
import type { GetAwayRef } from '../../core/config/GetAwayRefMgr';
import { eGetWay } from '../../core/defs/eGetWay';

/** These stand for whoever opens them: as yet nobody does. */
const waiting = ['PetLotteryConfirmView', 'VehicleSelectTalentView', 'DressSuitDetailView', 'CommonPrivacyOkDialog'];
/** Where the ways themselves stand. */
const WAYS = /(?:Ways|Entry)\.ts$/;
const NOT_CALLERS = /\.test\.ts$|eGetWay\.ts$|backKey\.ts$|^testing\/|^gen\//;
const COLUMNS = /way|location|jumpid|obtain(?:id|method)$/i;

const sources = new Map(
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !NOT_CALLERS.test(file))
    .map((file) => [file, readFileSync(join('src', file), 'utf8')]),
);
const rows = new Set(table<GetAwayRef>('GetAwayRef').map(({ id }) => id));

/** By their ids: what names them. */
const named = new Map<number, string>();
for (const [file, source] of sources)
  if (!WAYS.test(file))
    for (const [, name] of source.matchAll(/eGetWay\.(\w+)/g)) named.set(eGetWay[name as keyof typeof eGetWay], file);
// A level's sources are functions.
for (const [name, list] of Object.entries(tables))
  if (name !== 'PlayerLevelRef')
    for (const [column, value] of list.flatMap((row) => Object.entries(row)))
      if (COLUMNS.test(column))
        for (const way of [value].flat()) if (Number.parseInt(way, 10) > 0) named.set(Number.parseInt(way, 10), name);

it('knows every place that code or tables name', () => {
  const missing = [...named].filter(([way]) => !rows.has(way)).map(([way, by]) => `${eGetWay[way]} (${way}): ${by}`);
  expect(missing).toEqual([]);
});

const leads = (name: string) => {
  const way = eGetWay[name as keyof typeof eGetWay];
  return rows.has(way) && named.has(way);
};

/** An activity has the ways of its entry; elsewhere a way stands before its screen, or before a function for several. */
function hasWay(screen: string) {
  return [...sources].some(([file, source]) => {
    const at = WAYS.test(file) ? source.indexOf(`'${screen}'`) : -1;
    if (at < 0) return false;
    const before = [...source.slice(0, at).matchAll(/eGetWay\.(\w+)/g)].slice(-1);
    const ways = /Entry/.test(file) || !before.length ? [...source.matchAll(/eGetWay\.(\w+)/g)] : before;
    return ways.some(([, name]) => leads(name));
  });
}

it('has a way to every screen', () => {
  const list = readFileSync('src/gen/screens.ts', 'utf8').split(';')[0];
  const screens = [...list.matchAll(/'(\w+)'/g)].map(([, name]) => name);
  const isOpened = (name: string) => {
    const said = new RegExp(`\\b${name}\\b`);
    const own = new RegExp(`\\bclass ${name}\\b`);
    return (
      hasWay(name) || [...sources].some(([file, source]) => !WAYS.test(file) && said.test(source) && !own.test(source))
    );
  };
  const lost = screens.filter((name) => !isOpened(name));
  expect([screens.length > 600, lost.sort()]).toEqual([true, waiting.sort()]);
});

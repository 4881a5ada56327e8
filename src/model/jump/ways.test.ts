/** Tests that the data table of links contains every link in use, and that players can get to every screen. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { table, tables } from '../../../sandbox/tables';
import type { GetAwayRef } from '../../core/config/GetAwayRefMgr';
import { eGetWay } from '../../core/defs/eGetWay';

/** Screens that players can't open yet, because nothing leads there. */
const waiting = ['PetLotteryConfirmView', 'VehicleSelectTalentView', 'DressSuitDetailView', 'CommonPrivacyOkDialog'];
/** Source files that define which screen each link opens. */
const WAYS = /(?:Ways|Entry)\.ts$/;
/** Files that the tests skip when they look for code that opens a screen. */
const NOT_CALLERS = /\.test\.ts$|eGetWay\.ts$|backKey\.ts$|^testing\/|^gen\//;
/** Matches data table columns that contain links. */
const COLUMNS = /way|location|jumpid|obtain(?:id|method)$/i;

const sources = new Map(
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !NOT_CALLERS.test(file))
    .map((file) => [file, readFileSync(join('src', file), 'utf8')]),
);
const rows = new Set(table<GetAwayRef>('GetAwayRef').map(({ id }) => id));

/** Links that are used, by their ID. The value is the file or the data table that uses the link. */
const named = new Map<number, string>();
for (const [file, source] of sources)
  if (!WAYS.test(file))
    for (const [, name] of source.matchAll(/eGetWay\.(\w+)/g)) named.set(eGetWay[name as keyof typeof eGetWay], file);
// The columns of `PlayerLevelRef` are left out, because they contain features instead of links.
for (const [name, list] of Object.entries(tables))
  if (name !== 'PlayerLevelRef')
    for (const [column, value] of list.flatMap((row) => Object.entries(row)))
      if (COLUMNS.test(column))
        for (const way of [value].flat()) if (Number.parseInt(way, 10) > 0) named.set(Number.parseInt(way, 10), name);

it('has a data row for each link that the code or a data table uses', () => {
  const missing = [...named].filter(([way]) => !rows.has(way)).map(([way, by]) => `${eGetWay[way]} (${way}): ${by}`);
  expect(missing).toEqual([]);
});

/** Returns true if this link has a data row, and if the code or a data table uses the link. */
const leads = (name: string) => {
  const way = eGetWay[name as keyof typeof eGetWay];
  return rows.has(way) && named.has(way);
};

/**
 * Returns true if some link opens this screen. Looks for the screen's name in the source files: its link is the last
 * `eGetWay` before the name. In `…Entry.ts` files, any `eGetWay` counts.
 */
function hasWay(screen: string) {
  return [...sources].some(([file, source]) => {
    const at = WAYS.test(file) ? source.indexOf(`'${screen}'`) : -1;
    if (at < 0) return false;
    const before = [...source.slice(0, at).matchAll(/eGetWay\.(\w+)/g)].slice(-1);
    const ways = /Entry/.test(file) || !before.length ? [...source.matchAll(/eGetWay\.(\w+)/g)] : before;
    return ways.some(([, name]) => leads(name));
  });
}

it('players can get to every screen, except the few that nothing opens yet', () => {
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

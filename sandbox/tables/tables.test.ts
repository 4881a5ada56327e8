/*
 * Checks the finished data tables against each other, against the items that players start with,
 * and against the source code of the screens. Most tests collect the rows that break a rule and
 * expect an empty list, so a failure prints the offending rows or names at once. The first test
 * turns many kinds of fields into uniform references, which `missing` looks up in sets of known
 * ids. The last group tests `joinTables` with small tables of its own.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { eSysType } from '../../src/core/defs/eSysType';
import { startItems } from '../game/features/identity';
import { table } from './index';
import { joinTables } from './support/joinTables';

/** Returns all references to rows that don't exist. */
function missing(
  references: (readonly [from: string, table: string, id: unknown])[],
  ids: Record<string, Set<unknown>>,
) {
  // A `Set` compares without conversion, so the text "7" doesn't match the number 7, and callers
  // must pass ids in the type that the table uses.
  return references.filter(([, table, id]) => !ids[table].has(id)).map((reference) => reference.join(' '));
}

/**
 * Reads the middle part of each entry: "1_100002_50,1_200118_5" gives 100002 and 200118. Empty
 * entries are dropped, so an empty string refers to no item. An entry without "_" becomes NaN,
 * which no set of item ids contains, so it is reported.
 */
const itemsOf = (text: string) =>
  text
    .split(',')
    .filter(Boolean)
    .map((entry) => Number(entry.split('_')[1]));

it('refers only to items, links and features that exist', () => {
  // For links and features, 0 is accepted as "none". Items have no such exception.
  const ids = {
    item: new Set<unknown>(table('ItemRef').map(({ refId }) => refId)),
    jump: new Set<unknown>([0, ...table('GetAwayRef').map(({ id }) => id)]),
    function: new Set<unknown>([0, ...table('FunctionOpenRef').map(({ refId }) => refId)]),
  };
  // Brings prices, costs and rewards into one shape, an object with `reward`, so that `itemsOf`
  // can read them all. A bare `itemId` is wrapped as an item string for the same reason.
  const rewards = [
    ...table('FunctionForeshowRef'),
    ...table('PlayerIdentityRef'),
    ...table('ActivityCopyPriceRef').map(({ cost }) => ({ reward: cost })),
    ...table('ShopItemRef').map((row) => ({ reward: `${row.item},${row.price}` })),
    ...table('VipLevelRef').map((row) => ({ reward: `${row.price},${row.priceShow},${row.rewardBuy}` })),
    ...table('VipLimitGiftRef'),
    ...table('VipModuleChallengeCountRef'),
    ...table('ItemComposeRef').map((row) => ({ reward: `${row.consumeGoods},${row.targetGoods}` })),
    ...table('RewardGroupRef').map(({ itemId }) => ({ reward: `1_${itemId}_1` })),
  ];
  const worn = [
    ...table('AvatarRef').map((row) => row.avatarRefId),
    ...table('AvatarFrameRef').map((row) => row.avatarFrameRefId),
    ...table('ChatBubbleRef').map((row) => row.chatFaceRefId),
    ...table('DesignationRef').map((row) => row.designationRefId),
  ];
  // The field `obtainMethod` means different things: in `ItemRef` it refers to links, in
  // `PlayerLevelRef` to features. `parseInt` reads the number at the start of an entry and ignores
  // text after it, where `Number` would return NaN.
  const references = [
    ...table('ItemRef').flatMap(({ name, obtainMethod }) =>
      obtainMethod.map((way: unknown) => [name, 'jump', Number.parseInt(String(way), 10)] as const),
    ),
    ...table('GetAwayRef').map(({ name, jumpClass }) => [name, 'function', jumpClass] as const),
    ...table('FunctionOpenRef').map(({ name, getWayRefId }) => [name, 'jump', getWayRefId] as const),
    ...table('FunctionOpenRef').map(({ name, parentId }) => [name, 'function', parentId] as const),
    ...table('FunctionForeshowRef').map(({ desc, refId }) => [desc, 'function', refId] as const),
    ...table('PlayerLevelRef').flatMap(({ level, obtainMethod }) =>
      obtainMethod.map((id: number) => [`level ${level}`, 'function', id] as const),
    ),
    ...rewards.flatMap(({ reward }) => itemsOf(reward).map((id) => [reward, 'item', id] as const)),
    ...worn.map((id) => ['worn', 'item', id] as const),
  ];
  expect(missing(references, ids)).toEqual([]);
});

it('sells nothing for items that the "donate all" button gives away', () => {
  const donated = new Set(table('InvestItemDonateRef').map(({ itemRefId }) => itemRefId));
  // A price can consist of several items, and a single donated one among them is enough to fail.
  const goods = table('ShopItemRef').filter(({ price }) => itemsOf(price).some((id) => donated.has(id)));
  expect(goods.map(({ name }) => name)).toEqual([]);
});

it('tells players how to get each portrait that they lack at the beginning', () => {
  const portraits = table('ItemRef').filter(({ type }) => type === eITEM_TYPE.avatar);
  // A portrait whose entry in `startItems` is missing or 0 counts as lacking.
  const lacks = portraits.filter(({ refId }) => !startItems?.[refId]);
  expect(lacks.filter(({ obtainMethod }) => !obtainMethod.length).map(({ name }) => name)).toEqual([]);
});

it('has a name and an icon for each feature that a dialog announces', () => {
  const presented = table('FunctionOpenRef').filter(({ dialog }) => dialog);
  expect(presented.filter(({ name, icon, icon2 }) => !name || !(icon || icon2))).toEqual([]);
});

// The pattern looks at characters 21 and 41, which begin the second and third lines of the dialog.
it('introduces talents without a punctuation mark at the beginning of a line', () => {
  // The dialog for a new talent shows lines of 20 characters.
  const cut = table('TalentRef').filter(({ desc }) => /^.{20}(.{20})?[，。：；？！》]/.test(desc));
  expect(cut.map(({ name }) => name)).toEqual([]);
});

it('has the explanation for each help button (question mark) on the screens', () => {
  // The path is relative, so the tests must run from the folder that contains `src`.
  const sources = readdirSync('src/game', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  const named = sources.flatMap((file) => readFileSync(join('src/game', file), 'utf8').match(/\beSysType\.\w+/g) ?? []);
  const ids = [...new Set(named)].map((name) => eSysType[name.split('.')[1] as keyof typeof eSysType]);
  const rules = new Set<unknown>([...table('SystemDescRef'), ...table('PreDescRef')].map((row) => row.refId ?? row.id));
  // Proves that the search found something. Without this line, a wrong folder or pattern would
  // give an empty list, and the next check would pass without testing anything.
  expect(ids).toContain(eSysType.dress);
  expect(ids.filter((id) => id && !rules.has(id))).toEqual([]);
});

describe('joinTables', () => {
  it('keeps the rows of all files', () => {
    // Neither `keys` nor `more`, which isn't a list of rows, may appear in the joined result.
    const files = {
      'a.ts': { ItemRef: [{ refId: 1 }], keys: {}, more: 5 },
      'b.ts': { ItemRef: [{ refId: 2, star: 3 }] },
    };
    expect(joinTables(files)).toEqual({ ItemRef: [{ refId: 1 }, { refId: 2, star: 3 }] });
  });

  // Rows clash by their key even if other fields differ, as `name` does in the first two cases.
  // The last case lists the same fields in reverse order, so the order of fields must not matter.
  it.each([
    ['a `refId`', [{ refId: 7 }], [{ refId: 7, name: 'x' }], {}, 'XRef 7'],
    ['an `id`', [{ id: 7 }], [{ id: 7, name: 'x' }], {}, 'XRef 7'],
    [
      'a row with several key fields',
      [{ refId: 7, level: 2 }],
      [{ refId: 7, level: 2 }],
      { XRef: ['refId', 'level'] },
      'XRef 7_2',
    ],
    ['a row without an id', [{ ming: 'a', xing: 'b' }], [{ xing: 'b', ming: 'a' }], {}, 'XRef a_b'],
  ])('refuses %s that is in two files, and names both files', (_, first, second, keys, id) => {
    // Only the first file has `keys`, but the key fields must apply to the rows of both files.
    const files = { 'a.ts': { XRef: first, keys }, 'b.ts': { XRef: second } };
    expect(() => joinTables(files)).toThrow(`${id} is in both a.ts and b.ts`);
  });
});

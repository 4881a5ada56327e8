/**
 * Tests the data table `FnRef`: the order of features, which feature is unlocked next, and the screen of each feature.
 */
import { beforeEach, expect, it } from 'vitest';
import { EFnPos } from '../../core/defs/EFnPos';
import { EMGFnId } from '../../core/defs/EMGFnId';
import { EMGWinType } from '../../core/defs/EMGWinType';
import { loadTables } from '../../core/testing/loadTables';
import { Dictionary } from '../../framework/Dictionary';
import { forgetSingles } from '../../framework/single';
import { FnRefMgr } from './FnRefMgr';

/**
 * `fields` is spread last, so a test overrides only the columns it cares about. By default a row
 * has no parent and stays out of `getPreFns`.
 */
const row = (refId: number, fields: object) => ({ refId, parentId: 0, order: 0, display: 0, eventId: 0, ...fields });

/**
 * The table must be loaded before `initFnRefs`, which reads the rows once and sorts the
 * sub-features.
 */
async function registry(...rows: object[]) {
  await loadTables({ FnRef: rows });
  const fns = new FnRefMgr();
  fns.initFnRefs();
  return fns;
}

beforeEach(forgetSingles);

it('sorts the features that another feature contains', async () => {
  const fns = await registry(
    row(1, { position: EFnPos.Right, canHide: 1 }),
    row(2, { parentId: 1, order: 3 }),
    row(3, { parentId: 1, order: 1 }),
    row(4, { parentId: 1, order: 2 }),
  );
  expect(fns.getSubFnIds(1)).toEqual([3, 4, 2]);
  // Feature 4 is second in [3, 4, 2]. Features 1 and 9 both resolve to parent 0, which has no
  // sub-features, hence -1.
  expect([4, 1, 9].map((id) => fns.getIndexBySubFnId(id))).toEqual([1, -1, -1]);
  expect([fns.getParFnId(4), fns.getParFnId(9), fns.getMainRightHideOpenRefIds()]).toEqual([1, 0, [1]]);
});

// With 2 open, the search probes index 1 (open), then index 2 (closed), and returns ID 3. With 4
// open, `closed` stays at 4, past the last element.
it.each([
  [2, 3],
  [0, 1],
  [4, undefined],
])('finds the next feature to open when %i are open', async (open, next) => {
  const fns = await registry(...[1, 2, 3, 4].map((id) => row(id, { display: 1 })));
  // The open features must form a prefix of the list, or the binary search has no single boundary
  // to find.
  for (const fn of fns.getPreFns()) fn.isCmdOpen = () => fn.id <= open;
  expect(fns.getUnOpenFn()?.id).toBe(next);
});

it('finds the screen of a feature by its event ID or by its name', async () => {
  const fns = await registry(row(5, { eventId: 8 }));
  expect(fns.getWinType(5)).toBeUndefined();
  fns.eventRefs = Dictionary.create().set(8, { refId: 8, relateId: EMGWinType.Login });
  // `getCustomWinType` looks names up by number in this same enum object, so the added entries are
  // visible to it.
  const names = EMGFnId as unknown as Record<number, string>;
  names[-20] = 'GameTips$2';
  names[-21] = 'Nowhere';
  expect([5, EMGFnId.GoodsTip, -20].map((id) => fns.getWinType(id))).toEqual([
    EMGWinType.Login,
    EMGWinType.GoodsTip,
    EMGWinType.GameTips,
  ]);
  expect(() => fns.getWinType(-21)).toThrow('WinType(Nowhere)未定义！');
  // `MainCity` is the boundary itself: only IDs below it count as custom.
  expect(() => fns.getCustomWinType(EMGFnId.MainCity)).toThrow('此功能id(MainCity)不是自定义id！');
});

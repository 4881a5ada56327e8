/*
 * Checks how suits are recognised from worn clothes, and how levels and steps beyond the data are
 * handled. Each test gets a fresh manager that reads a few small tables.
 */
import { beforeEach, expect, it } from 'vitest';
import { forgetSingles } from '../../framework/single';
import { loadTables } from '../testing/loadTables';
import { ClothingSuitRefMgr } from './ClothingSuitRefMgr';

beforeEach(async () => {
  // The manager reads its tables when it is created, so an instance from an earlier test would
  // keep the old rows.
  forgetSingles();
  await loadTables({
    ClothingSuitRef: [
      { refId: 1, clothingRefIds: null },
      { refId: 2, clothingRefIds: [11, 12] },
    ],
    ClothingSuitLvRef: [0, 1, 2, 3].map((expLevel) => ({ refId: 7, expLevel, stage: expLevel < 2 ? 0 : 1 })),
    ClothingSuitStageRef: [0, 1].map((stage) => ({ refId: 2, stage })),
  });
});

it.each([
  [[12, 11], 2],
  [[11], undefined],
  [[11, 12, 13], undefined],
  // A character without clothes must not count as wearing suit 1, whose list of garments is still empty.
  [[], undefined],
])('recognises the clothes %s as suit %s', (worn, suit) => {
  expect(ClothingSuitRefMgr.it.toSuitRef(worn)?.refId).toBe(suit);
});

it("returns a suit's last data row if the level or step is too high, and the highest level for each step", () => {
  const refs = ClothingSuitRefMgr.it;
  expect([refs.getStageRef(2, 2)?.stage, refs.getLvRef(7, 4)?.expLevel]).toEqual([1, 3]);
  // In set 7, step 0 allows levels 0 and 1, and step 1 also 2 and 3. Suit 1 has no step rows.
  expect([refs.getLvMax(7, 0), refs.getLvMax(7, 1), refs.canStage(2), refs.canStage(1)]).toEqual([1, 3, true, false]);
});

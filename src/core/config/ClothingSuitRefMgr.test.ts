import { beforeEach, expect, it } from 'vitest';
import { forgetSingles } from '../../framework/single';
import { loadTables } from '../testing/loadTables';
import { ClothingSuitRefMgr } from './ClothingSuitRefMgr';

beforeEach(async () => {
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
  // Nothing worn is no suit, not even one that has no pieces yet.
  [[], undefined],
])('the clothes %s make up suit %s', (worn, suit) => {
  expect(ClothingSuitRefMgr.it.toSuitRef(worn)?.refId).toBe(suit);
});

it('gives the last row for what lies past the top, and a level cap for each stage', () => {
  const refs = ClothingSuitRefMgr.it;
  expect([refs.getStageRef(2, 2)?.stage, refs.getLvRef(7, 4)?.expLevel]).toEqual([1, 3]);
  expect([refs.getLvMax(7, 0), refs.getLvMax(7, 1), refs.canStage(2), refs.canStage(1)]).toEqual([1, 3, true, false]);
});

/*
 * Checks that the wealth table has a row for each range of ranks in the sandbox's contests, since
 * the lookup needs both bounds to match exactly.
 */
import { expect, test } from 'vitest';
import { rewards as across } from '../../../sandbox/game/acrossServers';
import { rewards as own } from '../../../sandbox/game/features/rankActivity';
import { loadTables } from '../../core/testing/loadTables';
import { SpokesmanRankRefMgr } from './SpokesmanRankRefMgr';

test('gives wealth for every range of ranks in a contest, and more for better ranks', async () => {
  await loadTables();
  const wealth = (type: number, tiers: readonly (readonly number[])[]) =>
    tiers.map(([first, last]) => SpokesmanRankRefMgr.it.getRefByNewType(type, first, last)?.sc);
  expect(
    wealth(
      2,
      own.map(({ rank1, rank2 }) => [rank1, rank2]),
    ),
  ).toEqual([1000, 700, 500, 300, 120, 40]);
  expect(
    wealth(
      101,
      across.map(({ rank }) => rank.split('_').map(Number)),
    ),
  ).toEqual([1000, 700, 500, 300, 120, 40]);
  // Type 0 finds nothing because the lookup rejects it, and ranks 1 to 3 need one row with exactly
  // these bounds.
  expect([wealth(0, [[1, 1]]), wealth(2, [[1, 3]])]).toEqual([[undefined], [undefined]]);
});

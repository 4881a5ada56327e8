/** Tests the player's own entry on a leaderboard. */
import { expect, it } from 'vitest';
import { CommonMyRankVO } from './CommonMyRankVO';

// Rank 0 means no rank: getRank turns it into -1. The score 5n is a bigint and comes out as the
// number 5.
it.each([
  [0, -1, '未上榜'],
  [12, 12, '12'],
])('returns rank %i as a number and as a text', (myRank, rank, text) => {
  const line = new CommonMyRankVO().setCommonMyRankVO({ myRank, myScore: 5n });
  expect([line.getRank(), line.getRankDesc(), line.myScore()]).toEqual([rank, text, 5]);
});

it('keeps values that a later reply of the server leaves out, and returns no details if their JSON text is invalid', () => {
  const line = new CommonMyRankVO();
  // The second call passes neither field, and the setter overwrites them only with truthy values,
  // so both survive.
  line.setCommonMyRankVO({ dailyReward: true, extInfo: '{"guild":"云锦"}' }).setCommonMyRankVO({ myRank: 3 });
  const before = [line.dailyReward(), line.getExtraInfo()];
  line.setCommonMyRankVO({ extInfo: '{' });
  expect([before, line.getExtraInfo()]).toEqual([[true, { guild: '云锦' }], undefined]);
});

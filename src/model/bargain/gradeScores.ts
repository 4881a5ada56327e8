import type { BargainScoreRef } from './BargainRefMgr';

/** Returns the lowest score of each grade in bargaining, from C to SS. */
export function gradeScores(row: BargainScoreRef | null | undefined): number[] {
  if (!row) return [];
  const { scoreRange1, scoreRange2, scoreRange3, scoreRange4, scoreRange5 } = row;
  return [scoreRange1, scoreRange2, scoreRange3, scoreRange4, scoreRange5].map((range) => Number.parseInt(range, 10));
}

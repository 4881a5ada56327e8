/** What a product brings, by its quality: the same on both sides. */
import { eSpecialIndex } from '../../core/defs/eSpecialIndex';
import type { InvestmentRewardRef } from './InvestmentRefMgr';

/** The columns of what a kind is known for. */
const columns = {
  [eSpecialIndex.specialIndex1]: 'goldReward',
  [eSpecialIndex.specialIndex2]: 'expReward',
  [eSpecialIndex.specialIndex3]: 'connectionsReward',
  [eSpecialIndex.specialIndex4]: 'aurumReward',
  [eSpecialIndex.specialIndex5]: 'diamondReward',
} as const;

/** A quality's part of a column, counted from 1. */
export const partOf = (column: string | undefined, order: number) => column?.split('#')[order - 1] ?? '';

export const specialOf = (row: InvestmentRewardRef | null | undefined, index: eSpecialIndex, order: number) =>
  partOf(row?.[columns[index]], order);

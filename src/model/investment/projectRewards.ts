/**
 * Functions that find the rewards for a product that the player has developed (研制坊), by its quality. Client and server
 * share these functions.
 */
import { eSpecialIndex } from '../../core/defs/eSpecialIndex';
import type { InvestmentRewardRef } from './InvestmentRefMgr';

/** Columns with the additional reward that each type of product gives. */
const columns = {
  [eSpecialIndex.specialIndex1]: 'goldReward',
  [eSpecialIndex.specialIndex2]: 'expReward',
  [eSpecialIndex.specialIndex3]: 'connectionsReward',
  [eSpecialIndex.specialIndex4]: 'aurumReward',
  [eSpecialIndex.specialIndex5]: 'diamondReward',
} as const;

/** Returns the part for one quality from a column such as "part1#part2#part3". The lowest quality is 1. */
export const partOf = (column: string | undefined, order: number) => column?.split('#')[order - 1] ?? '';

export const specialOf = (row: InvestmentRewardRef | null | undefined, index: eSpecialIndex, order: number) =>
  partOf(row?.[columns[index]], order);

/**
 * Calculates by how much each suit raises the income of a suit show (服饰展), where players put clothes on show to earn
 * items. The client and the server use the same formulas.
 */
import type { ClothingSuitRef } from '../../core/config/ClothingSuitRefMgr';

type Buffs = Pick<ClothingSuitRef, 'suitTypeRefId' | 'clothingSuitShowBuff' | 'clothingSuitFreeShowBuff'>;

/**
 * Returns by how many percent a suit raises the income of a suit show. Suits of the types in `themeTypes` match the
 * theme of the show.
 */
export const buffOf = (suit: Buffs, themeTypes: readonly number[]) =>
  themeTypes.includes(suit.suitTypeRefId) ? suit.clothingSuitShowBuff : suit.clothingSuitFreeShowBuff;

/** Returns how much a bonus of `buff` percent adds. Divides last to avoid results such as 14.999999999999986. */
export const extraOf = (base: number, buff: number) => (base * buff) / 100;

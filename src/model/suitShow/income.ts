/** What the suits of a show earn; the client and the server reckon alike. */
import type { ClothingSuitRef } from '../../core/config/ClothingSuitRefMgr';

type Buffs = Pick<ClothingSuitRef, 'suitTypeRefId' | 'clothingSuitShowBuff' | 'clothingSuitFreeShowBuff'>;

/** In per cent: more for a suit of the present theme, on whatever seat it sits. */
export const buffOf = (suit: Buffs, themeTypes: readonly number[]) =>
  themeTypes.includes(suit.suitTypeRefId) ? suit.clothingSuitShowBuff : suit.clothingSuitFreeShowBuff;

/** What so many per cent add to a base. Divided last, it has no tail such as 14.999999999999986. */
export const extraOf = (base: number, buff: number) => (base * buff) / 100;

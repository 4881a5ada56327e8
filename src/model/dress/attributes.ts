/** What rows of garments and suits add to every talent; the game's server reckons with it, too. */
import type { ClothingAttrRef } from '../../core/config/ClothingRefMgr';
import type { ClothingSuitAttrRef } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
export const PIECE_TYPES: readonly eAttributeType[] = [operate, minAtk, maxAtk, minHp, maxHp];
/** For having a whole suit. */
export const ACTIVE_TYPES: readonly eAttributeType[] = [minAtk, maxAtk, minHp, maxHp];

export const valuesOfPiece = (row: ClothingAttrRef) => firstValues(row, PIECE_TYPES);
export const valuesOfSuit = (row: ClothingSuitAttrRef) => firstValues(row, ACTIVE_TYPES);

/** The first of each list is the value. */
function firstValues(row: object, types: readonly eAttributeType[]) {
  const lists = row as Record<string, number[] | undefined>;
  return FightAttributionVO.parseByArr(types.map((type) => [type, lists[eAttributeType[type]]?.[0] ?? 0]));
}

/**
 * Calculates the bonuses that clothes and suits give to all talents (staff members) and shops. Both client and server
 * use these functions.
 */
import type { ClothingAttrRef } from '../../core/config/ClothingRefMgr';
import type { ClothingSuitAttrRef, ClothingSuitStageRef } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
/** Attributes for which a single garment gives a bonus. */
export const PIECE_TYPES: readonly eAttributeType[] = [operate, minAtk, maxAtk, minHp, maxHp];
/** Attributes that a suit adds if the player owns all of its garments. */
export const ACTIVE_TYPES: readonly eAttributeType[] = [minAtk, maxAtk, minHp, maxHp];

/**
 * Returns the sum of the attributes that these garments add. It creates only one object, even for hundreds of garments.
 */
export const valuesOfPieces = (rows: readonly ClothingAttrRef[]) => firstValues(rows, PIECE_TYPES);
export const valuesOfSuits = (rows: readonly ClothingSuitAttrRef[]) => firstValues(rows, ACTIVE_TYPES);

/**
 * Returns how much these suits increase each shop's income, in ten-thousandths (500 is 5 %). Keys are shop IDs; key 0
 * applies to all shops.
 */
export function skillsOf(suits: readonly { stage: number; rows: readonly ClothingSuitStageRef[] }[]) {
  const skills: Record<number, number> = {};
  for (const { stage, rows } of suits) {
    for (const row of rows) {
      if (!row.desc || row.stage > stage) continue;
      const [building, value] = row.skill.split('_').map(Number);
      skills[building] = (skills[building] ?? 0) + value;
    }
  }
  return skills;
}

/** Returns how much these skills raise the income of one shop, in ten-thousandths. */
export const rateOf = (skills: Readonly<Record<number, number>>, buildingRefId: number) =>
  (skills[0] ?? 0) + (skills[buildingRefId] ?? 0);

/** Adds up each attribute over all data rows. A row stores an attribute as a list that starts with its value. */
function firstValues(rows: readonly object[], types: readonly eAttributeType[]) {
  const lists = rows as readonly Record<string, number[] | undefined>[];
  const sumOf = (name: string) => lists.reduce((sum, row) => sum + (row[name]?.[0] ?? 0), 0);
  return FightAttributionVO.parseByArr(types.map((type) => [type, sumOf(eAttributeType[type])]));
}

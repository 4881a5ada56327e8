/** What rows of garments and suits add to every talent and shop; the game's server reckons with it, too. */
import type { ClothingAttrRef } from '../../core/config/ClothingRefMgr';
import type { ClothingSuitAttrRef, ClothingSuitStageRef } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
export const PIECE_TYPES: readonly eAttributeType[] = [operate, minAtk, maxAtk, minHp, maxHp];
/** For having a whole suit. */
export const ACTIVE_TYPES: readonly eAttributeType[] = [minAtk, maxAtk, minHp, maxHp];

export const valuesOfPiece = (row: ClothingAttrRef) => firstValues(row, PIECE_TYPES);
export const valuesOfSuit = (row: ClothingSuitAttrRef) => firstValues(row, ACTIVE_TYPES);

/** Of suits at their stages: how much they raise the income of buildings, in ten-thousandths; 0 stands for all shops. */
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

/** The share of one shop. */
export const rateOf = (skills: Readonly<Record<number, number>>, buildingRefId: number) =>
  (skills[0] ?? 0) + (skills[buildingRefId] ?? 0);

/** The first of each list is the value. */
function firstValues(row: object, types: readonly eAttributeType[]) {
  const lists = row as Record<string, number[] | undefined>;
  return FightAttributionVO.parseByArr(types.map((type) => [type, lists[eAttributeType[type]]?.[0] ?? 0]));
}

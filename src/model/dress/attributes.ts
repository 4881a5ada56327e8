/** What rows of garments and suits add to every talent and shop; the game's server reckons with it, too. */
import type { ClothingAttrRef } from '../../core/config/ClothingRefMgr';
import type { ClothingSuitAttrRef, ClothingSuitStageRef } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
export const PIECE_TYPES: readonly eAttributeType[] = [operate, minAtk, maxAtk, minHp, maxHp];
/** For having a whole suit. */
export const ACTIVE_TYPES: readonly eAttributeType[] = [minAtk, maxAtk, minHp, maxHp];

/** Sum of all pieces. A wardrobe has hundreds, so there is no set of attributes for each. */
export const valuesOfPieces = (rows: readonly ClothingAttrRef[]) => firstValues(rows, PIECE_TYPES);
export const valuesOfSuit = (row: ClothingSuitAttrRef) => firstValues([row], ACTIVE_TYPES);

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
function firstValues(rows: readonly object[], types: readonly eAttributeType[]) {
  const lists = rows as readonly Record<string, number[] | undefined>[];
  const sumOf = (name: string) => lists.reduce((sum, row) => sum + (row[name]?.[0] ?? 0), 0);
  return FightAttributionVO.parseByArr(types.map((type) => [type, sumOf(eAttributeType[type])]));
}

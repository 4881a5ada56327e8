/**
 * Calculates the bonuses that soulmates give to talents (staff members). The server uses the same functions, so that
 * the numbers don't change when its reply arrives.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

/** Bonuses that a soulmate's clothes or cards add to the attack and health of talents (staff members). */
export interface Ranges {
  minAtk: number;
  maxAtk: number;
  minHp: number;
  maxHp: number;
}

/** A soulmate's skill, with the data row of its current level. */
export interface Practised {
  skill: { country: number };
  row: { effect: readonly EffectRow[] } | null | undefined;
}

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export function valuesOfRanges(rows: Iterable<Ranges | null | undefined>) {
  const set = new FightAttributionVO();
  for (const row of rows) {
    if (!row) continue;
    set.addValueAndRatio(minAtk, row.minAtk, 0);
    set.addValueAndRatio(maxAtk, row.maxAtk, 0);
    set.addValueAndRatio(minHp, row.minHp, 0);
    set.addValueAndRatio(maxHp, row.maxHp, 0);
  }
  return set;
}

/**
 * Adds up the bonuses of soulmates' skills for the talents (staff members) of a country. Some skills help only one
 * country.
 */
export function valuesOfSkills(skills: Iterable<Practised>, country: number) {
  const helpful = [...skills].filter(({ skill }) => !skill.country || skill.country === country);
  return FightAttributionVO.sum(helpful.map(({ row }) => FightAttributionVO.parseByArr(row?.effect)));
}

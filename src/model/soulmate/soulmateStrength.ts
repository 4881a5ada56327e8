/** What soulmates lend to talents. The game's server reckons by it, too, so that no figure falls back when its word arrives. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';

/** What a garment or a card adds. */
export interface Ranges {
  minAtk: number;
  maxAtk: number;
  minHp: number;
  maxHp: number;
}

/** A skill, and the row of the level that it has. */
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

/** For a talent of a country: some skills help only their own countrymen. */
export function valuesOfSkills(skills: Iterable<Practised>, country: number) {
  const helpful = [...skills].filter(({ skill }) => !skill.country || skill.country === country);
  return FightAttributionVO.sum(helpful.map(({ row }) => FightAttributionVO.parseByArr(row?.effect)));
}

/** Adds up the bonuses that players get from their titles (称号), and lists them for the screen. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { Lang } from '../../core/text/Lang';
import type { Bonus, DesignationRef } from './DesignationRefMgr';

const attributes = ['minAtk', 'maxAtk', 'minHp', 'maxHp', 'operate'] as const;

export type TitleBonuses = Record<(typeof attributes)[number], Bonus>;

export interface AttrLine {
  name: string;
  value: number;
  /** True if the value is a ratio in ten-thousandths. */
  percent?: boolean;
}

/** The part of `FightAttributionVO` that titles need. */
export interface FightAttributes {
  setValueAndRatio(type: eAttributeType, value: number, ratio: number): void;
}

export function sumBonuses(rows: readonly DesignationRef[]): TitleBonuses {
  const sum = (name: keyof TitleBonuses, part: number) => rows.reduce((total, row) => total + row[name][part], 0);
  const entries = attributes.map((name) => [name, [sum(name, 0), sum(name, 1)]]);
  return Object.fromEntries(entries);
}

/**
 * Lists the bonuses to income, attack and health. Attack and health are ranges, of which only the minimum is listed.
 */
export function attrLines({ operate, minAtk, minHp }: TitleBonuses): AttrLine[] {
  const [, operateName, attackName, , healthName] = Lang.propName;
  return [
    { name: operateName, value: operate[0] },
    { name: Lang.p1008, value: operate[1], percent: true },
    { name: attackName, value: minAtk[0] },
    { name: Lang.p921, value: minAtk[1], percent: true },
    { name: healthName, value: minHp[0] },
    { name: Lang.p922, value: minHp[1], percent: true },
  ];
}

export function fillAttributes(fight: FightAttributes, bonuses: TitleBonuses) {
  for (const name of attributes) fight.setValueAndRatio(eAttributeType[name], ...bonuses[name]);
  return fight;
}

/** Attributes of talents (staff members): their start values, and what levels, stars and the talent book add. */
import type { AttrSrcParamRef } from '../../../src/model/talent/config/AttrSrcParamRefMgr';
import type { EffectRow } from '../../../src/model/talent/FightAttributionVO';

/** Highest level that talents (staff members) can reach. */
export const HIGHEST_LEVEL = 400;

/** Growth type: 1 is strong in attack, 2 in health, 3 in both. */
export type Growth = 1 | 2 | 3;

/**
 * How much each attribute counts for the power of a talent (staff member), in ten-thousandths. The attributes are in
 * the order of `eAttributeType`.
 */
export const weights: AttrSrcParamRef[] = [10000, 5000, 5000, 1000, 1000, 2500, 2500, 200, 200].map((param, index) => ({
  refId: index + 1,
  param,
}));

/** Values of the attributes in this order: income, lowest and highest attack, lowest and highest health. */
type Values = readonly [number, number, number, number, number];

const start: Record<Growth, Values> = { 1: [18, 22, 32, 70, 80], 2: [18, 12, 18, 120, 150], 3: [18, 16, 26, 95, 115] };
const perLevel: Record<Growth, Values> = { 1: [2, 3, 4, 7, 8], 2: [2, 1, 2, 17, 18], 3: [2, 2, 3, 12, 13] };
/** Factors for a talent's attributes, from the lowest quality to the highest. */
const ofOrder = [0.9, 0.95, 1.05, 1.1, 1.25, 1.4];

const rows = (values: Values, factor: number): EffectRow[] =>
  values.map((value, index) => [index + 1, Math.round(value * factor), 0]);

export const startValues = (growth: Growth, order: number) => rows(start[growth], ofOrder[order - 1]);
export const levelValues = (growth: Growth, level: number) => rows(perLevel[growth], level - 1);

/** Returns the bonuses from a talent's stars. Each star gives fixed amounts, and one percent more attack and health. */
export function starValues(order: number, star: number): EffectRow[] {
  const values = rows([6, 5, 7, 25, 32], star * ofOrder[order - 1]);
  return values.map(([type, value]) => [type, value, type > 1 ? 100 * star : 0]);
}

/**
 * Returns the bonus that all talents (staff members) get from one entry in the talent book, where players collect
 * talents.
 */
export const bookValues = (order: number, star: number) =>
  rows([0, 1, 1, 5, 5], (star + 1) * Math.ceil(order / 2)).filter(([, value]) => value);

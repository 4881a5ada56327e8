/** How strong talents are: a newcomer's have a power of 70, and each level adds 7. */
import type { AttrSrcParamRef } from '../../../src/model/talent/config/AttrSrcParamRefMgr';
import type { EffectRow } from '../../../src/model/talent/FightAttributionVO';

/** In force, in stamina, or in both. */
export type Growth = 1 | 2 | 3;

/** What one point of operating, forces, staminas, critical rates and damage rates counts for. */
export const weights: AttrSrcParamRef[] = [10000, 5000, 5000, 1000, 1000, 2500, 2500, 200, 200].map((param, index) => ({
  refId: index + 1,
  param,
}));

/** Operating, least and most force, least and most stamina. */
type Values = readonly [number, number, number, number, number];

const start: Record<Growth, Values> = { 1: [18, 22, 32, 70, 80], 2: [18, 12, 18, 120, 150], 3: [18, 16, 26, 95, 115] };
const perLevel: Record<Growth, Values> = { 1: [2, 3, 4, 7, 8], 2: [2, 1, 2, 17, 18], 3: [2, 2, 3, 12, 13] };
/** By order, from 1; the first four come to 1 together. */
const ofOrder = [0.9, 0.95, 1.05, 1.1, 1.25, 1.4];

const rows = (values: Values, factor: number): EffectRow[] =>
  values.map((value, index) => [index + 1, Math.round(value * factor), 0]);

export const startValues = (growth: Growth, order: number) => rows(start[growth], ofOrder[order - 1]);
export const levelValues = (growth: Growth, level: number) => rows(perLevel[growth], level - 1);

/** With a hundredth more of force and stamina for each star. */
export function starValues(order: number, star: number): EffectRow[] {
  const values = rows([6, 5, 7, 25, 32], star * ofOrder[order - 1]);
  return values.map(([type, value]) => [type, value, type > 1 ? 100 * star : 0]);
}

/** What an entry of the talent book gives to everybody. */
export const bookValues = (order: number, star: number) =>
  rows([0, 1, 1, 5, 5], (star + 1) * Math.ceil(order / 2)).filter(([, value]) => value);

/** How likely an errand ends well: the client shows it, the server goes by it. */
import { eAttributeType } from '../../core/defs/eAttributeType';

/** The attributes that a player level's `configValue` sets standards for, in its order. */
const { operate, minAtk, maxAtk, minHp, maxHp, power } = eAttributeType;
const measured: readonly number[] = [operate, minAtk, maxAtk, minHp, maxHp, power];

const LEAST = 0.2;

/** A whole number of percent. */
export function prospects(value: number, attrType: number, standards = ''): number {
  const standard = Number(standards.split('_')[measured.indexOf(attrType)]);
  const share = standard ? Math.min(1, Math.max(LEAST, value / standard)) : LEAST;
  // 0.29 × 100 is a little less than 29.
  return Math.floor(100 * share + 1e-6);
}

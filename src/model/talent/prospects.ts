/** Chance that a talent (staff member) succeeds in a mission. The client shows it, and the server uses it. */
import { eAttributeType } from '../../core/defs/eAttributeType';

const { operate, minAtk, maxAtk, minHp, maxHp, power } = eAttributeType;
/** Attributes in the same order as their values in `configValue`, a column in the data table of player levels. */
const measured: readonly number[] = [operate, minAtk, maxAtk, minHp, maxHp, power];

const LEAST = 0.2;

/**
 * Returns the chance of success in a mission, in percent. `standards` is the `configValue` of the player's level: it
 * lists the attribute values with which a talent is sure to succeed.
 */
export function prospects(value: number, attrType: number, standards = ''): number {
  const standard = Number(standards.split('_')[measured.indexOf(attrType)]);
  const share = standard ? Math.min(1, Math.max(LEAST, value / standard)) : LEAST;
  // Without this addition, 0.29 × 100 would be rounded down to 28.
  return Math.floor(100 * share + 1e-6);
}

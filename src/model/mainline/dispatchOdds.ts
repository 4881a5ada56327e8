/**
 * Calculates the power and the chance of success of a talent (staff member) on a mission of the story. This code
 * runs in the client, which shows the chance, and on the server, which decides the result.
 */
import type { TalentRef } from '../talent/config/TalentRefMgr';
import type { StageEventRef } from './config/StageEventRefMgr';

type Traits = Pick<TalentRef, 'country' | 'growingType' | 'sex'>;

/**
 * Traits of a talent (staff member) that can help in missions. The keys are the kinds of traits in
 * `StageEventRef.buff`.
 */
const traitOf: Record<number, (talent: Traits) => number> = {
  1: ({ country }) => country,
  2: ({ growingType }) => growingType,
  3: ({ sex }) => sex,
};
/** Lowest and highest chance of success, in per cent. */
const [LEAST, MOST] = [20, 100];

export function dispatchOdds(
  talent: Traits | null | undefined,
  ownPower: number,
  buff: StageEventRef['buff'],
  powerRequire: number,
) {
  const fitting = talent ? buff.filter(([kind, value]) => traitOf[kind]?.(talent) === value) : [];
  const percent = fitting.reduce((sum, [, , more]) => sum + more, 0);
  const power = Math.floor((ownPower * (100 + percent)) / 100);
  const rate = powerRequire > 0 ? Math.floor((power / powerRequire) * 100) : MOST;
  return { power, rate: Math.min(MOST, Math.max(LEAST, rate)) };
}

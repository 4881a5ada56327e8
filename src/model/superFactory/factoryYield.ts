/**
 * Calculates how many items a factory (百味坊) makes, and the power of a team that robs factories. Client and server both
 * use this file.
 */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { SuperFactoryRewardRef } from './SuperFactoryRefMgr';

const WHOLE = 10_000;
/** If the player ends a production early, each robbery of the factory costs them this fraction of the items. */
const EARLY_LOSS = 0.05;

type Yield = Pick<SuperFactoryRewardRef, 'resources'>;

/** Returns how many items a finished production gives. Each robbery takes away `loss` ten-thousandths of them. */
export const wholeYield = ({ resources }: Yield, plunders: number, loss: number) =>
  Math.floor((resources * Math.max(0, WHOLE - loss * plunders)) / WHOLE);

export interface RunTimes {
  startTime: number;
  lastTime: number;
  plunderedCount: number;
}

/** Returns how many items the player gets by ending the production now. The result isn't rounded. */
export function earlyYield({ resources }: Yield, { startTime, lastTime, plunderedCount }: RunTimes, now: number) {
  const part = Math.min(1, Math.max(0, (now - startTime) / Math.max(1, lastTime - startTime)));
  return resources * Math.max(0, 1 - EARLY_LOSS * plunderedCount) * part;
}

/** Returns how many seconds a production takes. A privilege makes it `factor` times as fast; 0 means no privilege. */
export const runLength = (time: number, factor: number) => (factor > 0 ? Math.ceil(time / factor) : time);

/** Returns the attack bonus that each talent gets if the player has strengthened the team `count` times. */
export function boostOf(count: number) {
  const boost = new FightAttributionVO();
  for (const type of [eAttributeType.minAtk, eAttributeType.maxAtk]) boost.setValueAndRatio(type, 0, 100 * count);
  return boost;
}

/**
 * Returns the total power of a team that the player has strengthened `count` times. `powers` already include the attack
 * bonus from `boostOf`. The total then rises by another 1 percent for each time.
 */
export const boosted = (powers: readonly number[], count: number) =>
  powers.reduce((sum, power) => sum + power, 0) * (1 + count / 100);

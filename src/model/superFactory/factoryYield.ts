/** What factories yield, and how strong a team comes to plunder. The server reckons the same. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import type { SuperFactoryRewardRef } from './SuperFactoryRefMgr';

const WHOLE = 10_000;
/** A run that ends early loses so much for each plunder. */
const EARLY_LOSS = 0.05;

type Yield = Pick<SuperFactoryRewardRef, 'resources'>;

/** At its end; `loss` for each plunder in ten-thousandths. */
export const wholeYield = ({ resources }: Yield, plunders: number, loss: number) =>
  Math.floor((resources * Math.max(0, WHOLE - loss * plunders)) / WHOLE);

export interface RunTimes {
  startTime: number;
  lastTime: number;
  plunderedCount: number;
}

/** By now, of a run that would go on; with a fraction. */
export function earlyYield({ resources }: Yield, { startTime, lastTime, plunderedCount }: RunTimes, now: number) {
  const part = Math.min(1, Math.max(0, (now - startTime) / Math.max(1, lastTime - startTime)));
  return resources * Math.max(0, 1 - EARLY_LOSS * plunderedCount) * part;
}

/** A privilege shortens runs by a factor, 0 for none; in seconds. */
export const runLength = (time: number, factor: number) => (factor > 0 ? Math.ceil(time / factor) : time);

/** What so many boosts lend each talent, before the whole team is raised by as many percent. */
export function boostOf(count: number) {
  const boost = new FightAttributionVO();
  for (const type of [eAttributeType.minAtk, eAttributeType.maxAtk]) boost.setValueAndRatio(type, 0, 100 * count);
  return boost;
}

export const boosted = (powers: readonly number[], count: number) =>
  powers.reduce((sum, power) => sum + power, 0) * (1 + count / 100);

/**
 * Functions that find the current picture in the comic about a product's development (研制坊), by the number of payments.
 */
import { eComicTag } from '../../core/defs/eComicTag';
import type { InvestmentStepRef } from './InvestmentRefMgr';

type Steps = readonly InvestmentStepRef[];

/** Returns how many payments the player makes before the next picture appears. The first product needs fewer. */
export const countOf = ({ clickCount, firstClickCount }: InvestmentStepRef, isFirst: boolean) =>
  isFirst ? firstClickCount : clickCount;

/** Returns how many payments the whole development needs. */
export const totalOf = (steps: Steps, isFirst: boolean) => steps.reduce((sum, step) => sum + countOf(step, isFirst), 0);

/** Returns the picture after this number of payments, or undefined after the last picture. */
export function stepAt(steps: Steps, injections: number, isFirst: boolean): InvestmentStepRef | undefined {
  let sum = 0;
  return steps.find((step) => {
    sum += countOf(step, isFirst);
    return sum >= injections;
  });
}

export const comicAt = (steps: Steps, injections: number, isFirst: boolean) =>
  stepAt(steps, injections, isFirst)?.comicGrid ?? eComicTag.Out;

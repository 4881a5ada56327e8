/** Where in its picture story a project stands after so many injections. */
import { eComicTag } from '../../core/defs/eComicTag';
import type { InvestmentStepRef } from './InvestmentRefMgr';

type Steps = readonly InvestmentStepRef[];

/** Her first project goes by faster. */
export const countOf = ({ clickCount, firstClickCount }: InvestmentStepRef, isFirst: boolean) =>
  isFirst ? firstClickCount : clickCount;

export const totalOf = (steps: Steps, isFirst: boolean) => steps.reduce((sum, step) => sum + countOf(step, isFirst), 0);

/** None past the last one. */
export function stepAt(steps: Steps, injections: number, isFirst: boolean): InvestmentStepRef | undefined {
  let sum = 0;
  return steps.find((step) => {
    sum += countOf(step, isFirst);
    return sum >= injections;
  });
}

export const comicAt = (steps: Steps, injections: number, isFirst: boolean) =>
  stepAt(steps, injections, isFirst)?.comicGrid ?? eComicTag.Out;

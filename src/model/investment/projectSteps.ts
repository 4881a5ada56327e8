/**
 * Functions for the comic that the player sees while they develop a product (研制坊). They find the picture for a number
 * of payments.
 */
import { eComicTag } from '../../core/defs/eComicTag';
import type { InvestmentStepRef } from './InvestmentRefMgr';

type Steps = readonly InvestmentStepRef[];

/** Returns how many payments lead to the comic's next picture. The player's first product needs fewer. */
export const countOf = ({ clickCount, firstClickCount }: InvestmentStepRef, isFirst: boolean) =>
  isFirst ? firstClickCount : clickCount;

/** Returns how many payments it takes to develop a whole product. */
export const totalOf = (steps: Steps, isFirst: boolean) => steps.reduce((sum, step) => sum + countOf(step, isFirst), 0);

/** Returns the comic's picture after this number of payments, or undefined if the comic is over. */
export function stepAt(steps: Steps, injections: number, isFirst: boolean): InvestmentStepRef | undefined {
  let sum = 0;
  return steps.find((step) => {
    sum += countOf(step, isFirst);
    return sum >= injections;
  });
}

export const comicAt = (steps: Steps, injections: number, isFirst: boolean) =>
  stepAt(steps, injections, isFirst)?.comicGrid ?? eComicTag.Out;

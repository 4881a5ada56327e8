/**
 * Functions for the comic that players see while they pay for a new product (研制坊). The comic's next picture appears
 * after a certain number of payments.
 */
import { eComicTag } from '../../core/defs/eComicTag';
import type { InvestmentStepRef } from './InvestmentRefMgr';

type Steps = readonly InvestmentStepRef[];

/**
 * Returns for how many payments the comic shows this picture. Players see the comic while they pay for a new product,
 * tap by tap.
 */
export const countOf = ({ clickCount, firstClickCount }: InvestmentStepRef, isFirst: boolean) =>
  isFirst ? firstClickCount : clickCount;

/** Returns how many payments it takes to develop a whole product. */
export const totalOf = (steps: Steps, isFirst: boolean) => steps.reduce((sum, step) => sum + countOf(step, isFirst), 0);

/**
 * Returns the picture that the comic about a new product shows after `injections` payments, or undefined if there are
 * no more pictures.
 */
export function stepAt(steps: Steps, injections: number, isFirst: boolean): InvestmentStepRef | undefined {
  let sum = 0;
  return steps.find((step) => {
    sum += countOf(step, isFirst);
    return sum >= injections;
  });
}

export const comicAt = (steps: Steps, injections: number, isFirst: boolean) =>
  stepAt(steps, injections, isFirst)?.comicGrid ?? eComicTag.Out;

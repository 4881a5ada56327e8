/** Refuses requests for none of something, or for less: a bought "-5" would pay the buyer. */
import { error } from './GameError';
import { BAD_REQUEST } from './refusals';

const COUNT = /^num$|count$/i;
/** Without one of these, something else is meant. */
const MAY_LACK = ['quickCount'];

/** Looks at every number that is called "num" or "…count", in the records within as well; one that was left out is a 0. */
export function checkCounts(request: object) {
  // Unset fields stand on the prototype.
  for (const name in request) {
    const value: unknown = request[name as keyof typeof request];
    if (typeof value === 'object' && value && !ArrayBuffer.isView(value)) checkCounts(value);
    const isNumber = typeof value === 'number' || typeof value === 'bigint';
    if (isNumber && COUNT.test(name) && !(value >= (MAY_LACK.includes(name) ? 0 : 1))) throw error(BAD_REQUEST);
  }
}

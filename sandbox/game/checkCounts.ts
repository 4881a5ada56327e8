/** Refuses requests with a count below 1. Otherwise a player who buys -5 items would be paid for them. */
import { error } from './GameError';
import { BAD_REQUEST } from './refusals';

const COUNT = /^num$|count$/i;
/** Fields that may be 0. `quickCount` is 0 if the player plays a stage instead of using quick clear. */
const MAY_LACK = ['quickCount'];

/**
 * Refuses the request if any field that is called "num" or ends with "count" is missing or below 1. Checks nested
 * messages as well.
 */
export function checkCounts(request: object) {
  // `for … in` also finds unset fields, which are on the prototype.
  for (const name in request) {
    const value: unknown = request[name as keyof typeof request];
    if (typeof value === 'object' && value && !ArrayBuffer.isView(value)) checkCounts(value);
    const isNumber = typeof value === 'number' || typeof value === 'bigint';
    if (isNumber && COUNT.test(name) && !(value >= (MAY_LACK.includes(name) ? 0 : 1))) throw error(BAD_REQUEST);
  }
}

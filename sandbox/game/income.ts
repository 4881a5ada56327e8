/** What the shops bring in while the player is there. */
import { eItem } from '../../src/core/defs/eItem';
import type { Call } from './Call';

/** Coins a minute. */
export const INCOME = 720;

const income = (call: Call) => call.state('income', () => ({ since: call.now }));

/** From now on the shops earn. */
export function startIncome(call: Call) {
  income(call).since = call.now;
}

/** Puts what came in meanwhile into the bag. */
export function collectIncome(call: Call) {
  const seconds = Math.floor((call.now - income(call).since) / 1000);
  income(call).since += seconds * 1000;
  const { items } = call.player;
  items[eItem.DOLLAR] = (items[eItem.DOLLAR] ?? 0) + Math.floor((seconds * INCOME) / 60);
}

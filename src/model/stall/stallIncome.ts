/** What stalls earn. The server pays by the same sums. */
import { Minute } from '../../core/defs/Constants';

const WHOLE = 10_000;

/** `addition` in ten-thousandths; a whole number. */
export const perMinute = (base: number, addition = 0) => Math.floor((base * (WHOLE + addition)) / WHOLE);

/**
 * What a seat in the market earns a minute. `incomes` lists the seats' incomes with "_" between, the best seat's first;
 * seats of lower ranks earn the last one.
 */
export function seatIncome(incomes: string, rank = 0) {
  const all = incomes.split('_').map(Number);
  return all[Math.max(0, Math.min(rank, all.length) - 1)] || 0;
}

/** What a privilege adds a minute: its effect is the new rate in ten-thousandths, 0 for none. */
export const privilegeBonus = (rate: number, effect: number) => (effect ? (rate * effect) / WHOLE - rate : 0);

/** Only whole minutes count. */
export const earnedSince = (rate: number, since: number, now: number, banked = 0) =>
  Math.floor(rate * Math.max(0, Math.floor((now - since) / Minute)) + banked);

/** The part that a winner takes with her. */
export const lootOf = (earned: number, percent: number) => Math.floor((earned * percent) / WHOLE);

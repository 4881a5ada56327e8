/** Calculates what players earn at market stalls (摆摊). Client and server both use these functions. */
import { Minute } from '../../core/defs/Constants';

const WHOLE = 10_000;

/** Returns the income per minute including a bonus. `addition` is the bonus in ten-thousandths. */
export const perMinute = (base: number, addition = 0) => Math.floor((base * (WHOLE + addition)) / WHOLE);

/**
 * Returns what a slot in the cross-server market earns per minute. `incomes` has the income for each rank, the best
 * first, separated by "_". Ranks that are missing get the last income.
 */
export function seatIncome(incomes: string, rank = 0) {
  const all = incomes.split('_').map(Number);
  return all[Math.max(0, Math.min(rank, all.length) - 1)] || 0;
}

/**
 * Returns how much the player's privilege card adds to the income per minute. `effect` is the card's factor in
 * ten-thousandths, such as 12000 for 20 % more income; 0 without a card.
 */
export const privilegeBonus = (rate: number, effect: number) => (effect ? (rate * effect) / WHOLE - rate : 0);

/** Returns the income from `since` to `now`, plus the earlier income `banked`. Only whole minutes count. */
export const earnedSince = (rate: number, since: number, now: number, banked = 0) =>
  Math.floor(rate * Math.max(0, Math.floor((now - since) / Minute)) + banked);

/** Returns how much of the loser's income the winner of a battle takes. `percent` is in ten-thousandths. */
export const lootOf = (earned: number, percent: number) => Math.floor((earned * percent) / WHOLE);

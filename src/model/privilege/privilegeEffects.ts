/** Calculates the bonuses of privilege cards (特权令), both in the client and in the sandbox's server. */
import type { PrivilegeCardRef, PrivilegeEffectRef } from './PrivilegeRefMgr';

/** Returns the ids of a card's bonuses. */
export const effectsOf = ({ effect }: PrivilegeCardRef) => effect.split('#').map(Number);

/**
 * Returns the number that a bonus adds, or 0 if no bought card has the bonus. Several cards with the same bonus count
 * only once.
 */
export function effectNumber(
  effect: PrivilegeEffectRef | null | undefined,
  cards: readonly PrivilegeCardRef[],
  isBought: (card: PrivilegeCardRef) => boolean,
): number {
  const brings = (card: PrivilegeCardRef) => isBought(card) && effectsOf(card).includes(effect?.refId ?? 0);
  return effect && cards.some(brings) ? effect.addEffect : 0;
}

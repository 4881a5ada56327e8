/** Calculates the bonuses of privilege cards (特权令), both for the client and for the local test server. */
import type { PrivilegeCardRef, PrivilegeEffectRef } from './PrivilegeRefMgr';

/** Returns the ids of a card's bonuses. */
export const effectsOf = ({ effect }: PrivilegeCardRef) => effect.split('#').map(Number);

/**
 * Returns the size of a bonus, or 0 if the player hasn't bought a card with it. The bonus counts once even if several
 * cards have it.
 */
export function effectNumber(
  effect: PrivilegeEffectRef | null | undefined,
  cards: readonly PrivilegeCardRef[],
  isBought: (card: PrivilegeCardRef) => boolean,
): number {
  const brings = (card: PrivilegeCardRef) => isBought(card) && effectsOf(card).includes(effect?.refId ?? 0);
  return effect && cards.some(brings) ? effect.addEffect : 0;
}

/** What the cards that somebody has bought add to a number: the same on both sides. */
import type { PrivilegeCardRef, PrivilegeEffectRef } from './PrivilegeRefMgr';

export const effectsOf = ({ effect }: PrivilegeCardRef) => effect.split('#').map(Number);

/** Two cards with the same effect add it once. */
export function effectNumber(
  effect: PrivilegeEffectRef | null | undefined,
  cards: readonly PrivilegeCardRef[],
  isBought: (card: PrivilegeCardRef) => boolean,
): number {
  const brings = (card: PrivilegeCardRef) => isBought(card) && effectsOf(card).includes(effect?.refId ?? 0);
  return effect && cards.some(brings) ? effect.addEffect : 0;
}

/**
 * Calculates how much the bonuses and packs that a player has bought in the destiny feature (天命) add to a value, such
 * as a daily limit.
 */
import type { DestinyPrivigeEffectRef } from './DestinyRefMgr';

export function effectSum(
  effect: DestinyPrivigeEffectRef | null | undefined,
  bought: readonly { readonly effect: string }[],
): number {
  const ids = bought.flatMap((row) => row.effect.split('#').map(Number));
  return effect ? ids.filter((id) => id === effect.refId).length * effect.addEffectNum : 0;
}

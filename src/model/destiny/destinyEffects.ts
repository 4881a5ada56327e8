/** Calculates how much a player's purchases in destiny (天命) improve another feature. Used by client and server. */
import type { DestinyPrivigeEffectRef } from './DestinyRefMgr';

export function effectSum(
  effect: DestinyPrivigeEffectRef | null | undefined,
  bought: readonly { readonly effect: string }[],
): number {
  const ids = bought.flatMap((row) => row.effect.split('#').map(Number));
  return effect ? ids.filter((id) => id === effect.refId).length * effect.addEffectNum : 0;
}

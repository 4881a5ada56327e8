/**
 * Adds up an effect of everything that the player has bought in destiny (天命). Client and server both use this function.
 */
import type { DestinyPrivigeEffectRef } from './DestinyRefMgr';

export function effectSum(
  effect: DestinyPrivigeEffectRef | null | undefined,
  bought: readonly { readonly effect: string }[],
): number {
  const ids = bought.flatMap((row) => row.effect.split('#').map(Number));
  return effect ? ids.filter((id) => id === effect.refId).length * effect.addEffectNum : 0;
}

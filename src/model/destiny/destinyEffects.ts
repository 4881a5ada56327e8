/**
 * Players buy bonuses and packs in the destiny feature (天命) to raise values such as a daily limit. This file adds up
 * how much a player's purchases raise one value.
 */
import type { DestinyPrivigeEffectRef } from './DestinyRefMgr';

export function effectSum(
  effect: DestinyPrivigeEffectRef | null | undefined,
  bought: readonly { readonly effect: string }[],
): number {
  const ids = bought.flatMap((row) => row.effect.split('#').map(Number));
  return effect ? ids.filter((id) => id === effect.refId).length * effect.addEffectNum : 0;
}

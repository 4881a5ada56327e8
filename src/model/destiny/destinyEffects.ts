/** How strong an effect is that bought goods bring: the same on both sides. Several add up. */
import type { DestinyPrivigeEffectRef } from './DestinyRefMgr';

export function effectSum(
  effect: DestinyPrivigeEffectRef | null | undefined,
  bought: readonly { readonly effect: string }[],
): number {
  const ids = bought.flatMap((row) => row.effect.split('#').map(Number));
  return effect ? ids.filter((id) => id === effect.refId).length * effect.addEffectNum : 0;
}

/**
 * Calculates the rewards for the chapters of a soulmate's story (蜜会). Players can buy a bonus (天命) that multiplies
 * these rewards.
 */
import type { eDestinyPrivigeEffect } from '../../core/defs/eDestinyPrivigeEffect';
import { DestinyProxy } from '../destiny/DestinyProxy';
import { ItemUtils } from '../item/ItemUtils';

export function rewardsOf(text: string | undefined, privilege: eDestinyPrivigeEffect) {
  const factor = DestinyProxy.re.getPrivigeNum(privilege) || 1;
  const items = ItemUtils.design2itemList(text);
  for (const item of items) item.count *= factor;
  return items;
}

/**
 * Function that returns the player's progress with a furniture suit (a set of matching pieces): the pieces that they
 * own, and the suit's bonuses.
 */
import { ItemUtils } from '../item/ItemUtils';
import { type FurnitureSuitRef, ManorRefMgr } from './config/ManorRefMgr';
import { ManorProxy } from './ManorProxy';

export function suitState({ refId, furnitureRefIds }: FurnitureSuitRef) {
  const pieces = ItemUtils.design2itemList(furnitureRefIds).map(({ itemRefId }) => itemRefId);
  const owned = pieces.filter((piece) => ItemUtils.getResItemNum(piece) > 0);
  const active = ManorProxy.re.getSuitInfos(refId);
  const steps = ManorRefMgr.it.getFurnitureEffectRefsById(refId);
  /** Index of the first bonus that isn't active yet. Bonuses have to be activated in order. */
  const next = steps.findIndex(({ count }) => !active.includes(count));
  const isReachable = (index: number) => !!steps[index] && owned.length >= steps[index].count;
  const canActivate = steps.some(({ count }) => !active.includes(count) && owned.length >= count);
  return { pieces, owned, active, steps, next, isReachable, canActivate };
}

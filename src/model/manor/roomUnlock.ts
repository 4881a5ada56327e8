/** Tells which rooms of the manor (家园) the player can unlock. */
import { GameUtil } from '../../core/util/GameUtil';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { HomeAreaRef } from './config/ManorRefMgr';

/** Returns true if the room is announced, but can't be unlocked yet. */
export const isHeldBack = (areaId: number) => GameUtil.getConstantRefNumbers('HOME_SHIELD_AREA').includes(areaId);

/** Returns true if the room is available, its conditions are met, and the player can pay its price. */
export function canUnlock({ area, condition, cost }: HomeAreaRef) {
  const [price] = ItemUtils.design2itemList(cost);
  return !isHeldBack(area) && OpenMgr.checkClientIsOpens(condition) && !!price?.isEnough;
}

/** Which rooms she can have now. */
import { GameUtil } from '../../core/util/GameUtil';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { HomeAreaRef } from './config/ManorRefMgr';

/** It is announced, and can't be had yet. */
export const isHeldBack = (areaId: number) => GameUtil.getConstantRefNumbers('HOME_SHIELD_AREA').includes(areaId);

/** It says what it wants, she has done it, and can pay. */
export function canUnlock({ area, condition, cost }: HomeAreaRef) {
  const [price] = ItemUtils.design2itemList(cost);
  return !isHeldBack(area) && OpenMgr.checkClientIsOpens(condition) && !!price?.isEnough;
}

/** The furniture lottery's gift shop shows its goods on the shelves of the clothing activity. */
import { callByName } from '../../../framework/callByName';
import { ItemUtils } from '../../../model/item/ItemUtils';

/** A row of its shop. */
export interface FurnitureGoods {
  refId: number;
  name: string;
  /** Item strings. */
  reward: string;
  cost: string;
  /** So many in the period that `resetType` tells. */
  count: number;
  resetType: number;
  /** 1 exchanged, 2 a pack. */
  type: number;
  /** Above 0 it is sold for money. */
  productId: number;
}

interface Purchases {
  getBuyCount(activityId: string, refId: number): number;
}

export function furnitureGoods(
  activityId: string,
  { refId, reward, cost, count, resetType }: FurnitureGoods,
  index: number,
) {
  const bought = callByName('FurnitureLotteryProxy', 'getFurnitureLotteryVO') as Purchases | undefined;
  const left = Math.max(0, count - (bought?.getBuyCount(activityId, refId) ?? 0));
  return {
    ...{ index, limitType: resetType, canBuyMax: left, limit: count, sellout: left <= 0 },
    reward: ItemUtils.design2itemList(reward)[0],
    cost: ItemUtils.design2itemList(cost)[0],
  };
}

export const buyFurnitureGoods = (activityId: string, refId: number, count = 1) =>
  callByName('FurnitureLotteryProxy', 'sendFurnitureLotteryBuy', activityId, refId, count);

/**
 * Converts items from the shop of the furniture draw (家具赏), a lottery for furniture, into data for list entries. Also
 * sends the request to buy them.
 */
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import type { FurnitureLotteryShopRef } from '../../../model/furnitureLottery/furnitureLotteryTables';
import { ItemUtils } from '../../../model/item/ItemUtils';

export function furnitureGoods(
  activityId: string,
  { refId, reward, cost, count, resetType }: FurnitureLotteryShopRef,
  index: number,
) {
  const bought = FurnitureLotteryProxy.re.getFurnitureLotteryVO().getBuyCount(activityId, refId);
  const left = Math.max(0, count - bought);
  return {
    index,
    limitType: resetType,
    canBuyMax: left,
    limit: count,
    sellout: left <= 0,
    reward: ItemUtils.design2itemList(reward)[0],
    cost: ItemUtils.design2itemList(cost)[0],
  };
}

export const buyFurnitureGoods = (activityId: string, refId: number, count = 1) =>
  FurnitureLotteryProxy.re.sendFurnitureLotteryBuy(activityId, refId, count);

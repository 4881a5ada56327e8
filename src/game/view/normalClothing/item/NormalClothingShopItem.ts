/**
 * List entry for an item in the shops of clothing activities (节气华裳) and of the furniture draw (家具赏), a lottery where
 * players win furniture.
 */
import { eItem } from '../../../../core/defs/eItem';
import { Lang } from '../../../../core/text/Lang';
import type { FurnitureLotteryShopRef } from '../../../../model/furnitureLottery/furnitureLotteryTables';
import type { NormalClothingExchangeVO } from '../../../../model/normalClothing/NormalClothingExchangeVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { stillCounts } from '../../activity/claimRow';
import { buyFurnitureGoods, furnitureGoods } from '../furnitureGoods';
import { ShelfItem } from './ShelfItem';

export class NormalClothingShopItem extends ShelfItem {
  override $varName = 'NormalClothingShopItem';

  setData(goods: NormalClothingExchangeVO) {
    this.show(goods, {
      label: Lang.p351,
      // After the activity has ended, players can only buy items that cost its tokens.
      isOver: goods.cost?.itemRefId !== eItem.NORMAL_CLOTHING_COIN && !stillCounts(goods.activityId),
      buy: (count) => NormalClothingProxy.re.requestNormalClothingExchange(goods.activityId, goods.ref.refId, count),
    });
  }

  setData2(activityId: string, row: FurnitureLotteryShopRef, index: number) {
    this.show(furnitureGoods(activityId, row, index), {
      label: Lang.p298,
      buy: (count) => buyFurnitureGoods(activityId, row.refId, count),
    });
  }
}

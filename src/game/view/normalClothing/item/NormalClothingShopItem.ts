/** Goods of a clothing activity's coin shop, or of the furniture lottery's. */
import { Lang } from '../../../../core/text/Lang';
import type { FurnitureLotteryShopRef } from '../../../../model/furnitureLottery/furnitureLotteryTables';
import type { NormalClothingExchangeVO } from '../../../../model/normalClothing/NormalClothingExchangeVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { buyFurnitureGoods, furnitureGoods } from '../furnitureGoods';
import { ShelfItem } from './ShelfItem';

export class NormalClothingShopItem extends ShelfItem {
  override $varName = 'NormalClothingShopItem';

  setData(goods: NormalClothingExchangeVO) {
    this.show(goods, {
      label: Lang.p351,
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

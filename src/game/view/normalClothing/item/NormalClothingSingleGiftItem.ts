/** List entry for an item that players buy and then use to get tokens in a clothing activity (节气华裳). */
import { Lang } from '../../../../core/text/Lang';
import type { NormalClothingGiftVO } from '../../../../model/normalClothing/NormalClothingGiftVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { ShelfItem } from './ShelfItem';

export class NormalClothingSingleGiftItem extends ShelfItem {
  override $varName = 'NormalClothingSingleGiftItem';

  setData(gift: NormalClothingGiftVO) {
    this.show(gift, {
      label: Lang.p298,
      hasBadge: gift.showRp,
      buy: (count) => NormalClothingProxy.re.requestNormalClothingBuy(gift.activityId, gift.ref.idRef, count),
    });
  }
}

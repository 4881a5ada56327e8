/**
 * Details of the selected garment in the cloud pavilion (云想阁), a clothes shop. Some garments are only for players who
 * had a good rank in last season's outfit duels in the star tower (造星楼).
 */
import { eShopId } from '../../../../core/defs/eShopId';
import type { DressShopItemInfo } from '../../../../model/dress/DressShopItemInfo';
import { ShopProxy } from '../../../../model/shop/ShopProxy';
import { DreamMainSub } from './DreamMainSub';

/** Value of `purchaseAuthority` for garments that only the best players of the star tower's previous season can buy. */
const LAST_SEASON = 11;

export class DreamMainNewSub extends DreamMainSub {
  override $varName = 'DreamMainNewSub';
  protected override readonly shopId = eShopId.buildingStarShop;

  override setData(piece: DressShopItemInfo) {
    super.setData(piece);
    const { shopItemRef } = piece;
    const isForStars = shopItemRef.purchaseAuthority === LAST_SEASON && !ShopProxy.re.isItemUnlock(shopItemRef);
    this.labDesc.visible = this.boxRank.visible = isForStars;
    this.boxPur.visible = !isForStars;
    this.labRank.text = String(Number.parseInt(shopItemRef.parameter, 10));
  }
}

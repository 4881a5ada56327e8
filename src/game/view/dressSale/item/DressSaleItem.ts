/** List entry for a garment in the clothing sale. */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { DressSaleItemUI } from '../../../../gen/ui/ui/dressSale/item/DressSaleItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { DressSaleProxy } from '../../../../model/dressSale/DressSaleProxy';
import type { GarmentShopRef } from '../../../../model/dressSale/garmentSaleTables';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { DressStyleItem } from '../../dress/item/DressStyleItem';
import { offerOf } from '../offerOf';

export class DressSaleItem extends DressSaleItemUI {
  override $varName = 'DressSaleItem';

  /**
   * The sale's list calls this with the row for the cell's index, so each property is set in both
   * directions, and nothing remains from a row shown earlier.
   */
  setData(row: GarmentShopRef) {
    const { garmentId, isRedeemable, config } = offerOf(row);
    const garment = ClothingRefMgr.it.getClothingRefById(garmentId);
    const isBought = DressSaleProxy.re.isBought(row.refId);
    // Empty if the garment has no product or the products haven't arrived yet. The screen draws
    // the list again when they do.
    const price = config ? Lang.local_money_signal + config.price : '';
    DressHelper.putClothes(garmentId, this.boxIcon);
    this.lbName.text = garment?.name ?? '';
    DressUtil.setStar(this.viewStar, garment, true);
    GameUtil.setList(this.listStyle, garment ? DressUtil.getStyleRefById(garment.mainStyleRefId) : [], DressStyleItem);
    this.imgHas.visible = ItemProxy.re.hasItem(garmentId);
    // A redeemable or bought garment shows this box, and lbPrice is then blank, so the money price
    // doesn't stand there as the current one.
    this.boxPrice.visible = isRedeemable || isBought;
    this.lbPrice.text = this.boxPrice.visible ? '' : price;
    this.lbOldPrice.text = price;
    // Bought comes first, because the box is shown in both cases.
    this.lbState.text = isBought ? Lang.y42 : Lang.p992;
  }

  update(selected: boolean) {
    this.imgSelect.visible = selected;
  }
}

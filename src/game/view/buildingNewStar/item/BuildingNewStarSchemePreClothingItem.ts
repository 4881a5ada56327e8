/** List entry for a garment that another player wears in the star tower's auditions. A tap shows its details. */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { BuildingNewStarSchemePreClothingItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarSchemePreClothingItemUI';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { ItemVO } from '../../../../model/item/ItemVO';

/**
 * Fills the item box, name and ownership label from a single garment ID. The ID is also stored,
 * because the tap handler is attached once in the constructor and must open the garment from the
 * latest `setData`. Until `setData` has run, the ID is 0 and a tap does nothing.
 */
export class BuildingNewStarSchemePreClothingItem extends BuildingNewStarSchemePreClothingItemUI {
  override $varName = 'BuildingNewStarSchemePreClothingItem';
  private clothingRefId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => this.clothingRefId && DressUtil.openDressDetailView(this.clothingRefId));
  }

  setData(clothingRefId: number) {
    this.clothingRefId = clothingRefId;
    this.itemBox.setData(new ItemVO(clothingRefId));
    this.lbName.text = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.name ?? '';
    // Ownership is looked up by the garment's own ID, as garments count as items here: one or more
    // gives the first text, zero the second.
    this.lbOwned.text = ItemProxy.re.getCount(clothingRefId) > 0 ? Lang.p294 : Lang.p993;
  }
}

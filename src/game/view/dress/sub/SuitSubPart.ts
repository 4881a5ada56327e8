/** Tab page with the garments of a suit. */
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { SuitSubPartUI } from '../../../../gen/ui/ui/dress/sub/SuitSubPartUI';
import { DressSuitDetailPartItem } from '../item/DressSuitDetailPartItem';

export class SuitSubPart extends SuitSubPartUI {
  override $varName = 'SuitSubPart';

  update({ clothingRefIds }: ClothingSuitRef) {
    this.list.itemRender = DressSuitDetailPartItem;
    // The handler looks up garments by row in this suit's IDs, so it is replaced with every
    // update, along with the rows.
    this.list.renderHandler = (cell: DressSuitDetailPartItem, index: number) => cell.setData(clothingRefIds[index]);
    // The copy keeps the list from sharing the array of the configuration.
    this.list.array = [...clothingRefIds];
  }

  /**
   * Scrolls back to the first garment.
   */
  show() {
    this.list.scrollBar.value = 0;
  }
}

/** List entry for a material of the design workshop: shows how many the player has, and how many a garment costs. */
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { DesignWorkshopCostItemUI } from '../../../../gen/ui/ui/designWorkshop/item/DesignWorkshopCostItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class DesignWorkshopCostItem extends DesignWorkshopCostItemUI {
  setData(cost: ItemVO) {
    this.uiItem.setData(cost);
    this.uiItem.showCountType = eITEM_SHOW_COUNT_TYPE.consume;
  }
}

/** Item that the player pays to unlock a star on a talent's (staff member's) star map, and how many the player has. */
import { eITEM_SHOW_COUNT_TYPE } from '../../../../core/defs/eITEM_SHOW_COUNT_TYPE';
import { TalentPotentialCostItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialCostItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';

export class TalentPotentialCostItem extends TalentPotentialCostItemUI {
  setData(cost: ItemVO) {
    const { uiItem, labNum } = this;
    uiItem.setData(cost);
    uiItem.showCountType = eITEM_SHOW_COUNT_TYPE.consume;
    uiItem.labNum.visible = false;
    labNum.text = uiItem.labNum.text;
    labNum.color = uiItem.labNum.color;
  }
}

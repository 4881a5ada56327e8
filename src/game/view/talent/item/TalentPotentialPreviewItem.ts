/** List entry for an attribute that a talent's (staff member's) potential (潜能) raises. */
import { TalentPotentialPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialPreviewItemUI';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';
import { potentialLabel } from './potentialLabel';

export class TalentPotentialPreviewItem extends TalentPotentialPreviewItemUI {
  setData(entry: FightAttrVO) {
    this.lbName.text = potentialLabel(entry);
    this.lbValue.text = entry.getShowValue();
  }
}

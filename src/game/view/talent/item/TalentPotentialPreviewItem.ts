/** List entry that shows how much the stars on star maps raise an attribute of a talent (staff member). */
import { TalentPotentialPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialPreviewItemUI';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';
import { potentialLabel } from './potentialLabel';

export class TalentPotentialPreviewItem extends TalentPotentialPreviewItemUI {
  setData(entry: FightAttrVO) {
    this.lbName.text = potentialLabel(entry);
    this.lbValue.text = entry.getShowValue();
  }
}

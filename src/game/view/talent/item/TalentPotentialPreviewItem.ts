/** One attribute of a star map's promise. */
import { TalentPotentialPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentPotentialPreviewItemUI';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';
import { potentialLabel } from './potentialLabel';

export class TalentPotentialPreviewItem extends TalentPotentialPreviewItemUI {
  setData(entry: FightAttrVO) {
    this.lbName.text = potentialLabel(entry);
    this.lbValue.text = entry.getShowValue();
  }
}

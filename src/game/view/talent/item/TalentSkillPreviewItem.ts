/** A skill that somebody would bring along. */
import { TalentSkillPreviewItemUI } from '../../../../gen/ui/ui/talent/item/TalentSkillPreviewItemUI';
import type { TalentSkillVO } from '../../../../model/talent/TalentSkillVO';

export class TalentSkillPreviewItem extends TalentSkillPreviewItemUI {
  setData(skill: TalentSkillVO) {
    const row = skill.getTalentSkillVORef();
    this.uiSkill.setData(skill);
    this.lbName.text = row?.name ?? '';
    this.htmlDesc.html = row?.desc ?? '';
  }
}

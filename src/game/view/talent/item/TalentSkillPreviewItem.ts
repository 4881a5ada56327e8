/** List entry for a skill of a talent (staff member), without a button to upgrade it. */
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

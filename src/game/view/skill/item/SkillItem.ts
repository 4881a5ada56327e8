/** Icon for the skill of a talent (staff member), with the skill's level. */
import { SkillItemUI } from '../../../../gen/ui/ui/skill/item/SkillItemUI';
import type { TalentSkillVO } from '../../../../model/talent/TalentSkillVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class SkillItem extends SkillItemUI {
  override $varName = 'SkillItem';

  setData(skill: TalentSkillVO) {
    this.imgIcon.skin = PathUtil.getSkill(skill.getTalentSkillVORef()?.icon ?? '');
    this.lbLevel.text = `LV.${skill.level}`;
  }

  /** Shows or hides the skill's level. */
  set isBoxLevel(isShown: boolean) {
    this.boxLevel.visible = isShown;
  }
}

/** Dialog that describes one skill of a talent (staff member). */
import { BigFourSkillDescDialogUI } from '../../../gen/ui/ui/bigFour/BigFourSkillDescDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { SkillConfigRef } from '../../../model/talent/config/SkillConfigRefMgr';
import { PathUtil } from '../../../runtime/assets/PathUtil';

/**
 * Shows the skill that the caller passes in, without looking anything up. The argument needs only
 * three fields of a skill row, so any object that has them will do.
 */
declare global {
  interface ScreenArgs {
    BigFourSkillDescDialog: Pick<SkillConfigRef, 'icon' | 'name' | 'desc'>;
  }
}

export class BigFourSkillDescDialog extends BaseMediator<BigFourSkillDescDialogUI> {
  static override readonly NAME = 'BigFourSkillDescDialog';
  override readonly layout = BigFourSkillDescDialogUI;

  override onInitUI() {
    const { imgSkill, lbName, htmlDesc } = this.view;
    const { icon, name, desc } = this.getArgs<'BigFourSkillDescDialog'>();
    imgSkill.skin = PathUtil.getSkill(icon);
    lbName.text = name;
    // Goes to an HTML field, unlike the name, so markup in the description takes effect.
    htmlDesc.html = desc;
  }
}

/** Icon of a soulmate's skill, with its level or a lock. */
import { ERPIconType, eRpSkinType } from '../../../../../framework/RPFactory';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SoulmateSkillBigItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateSkillBigItemUI';
import { RPSoulmatePath } from '../../../../../model/soulmate/RPSoulmatePath';
import type { SoulmateSkillInfoVO } from '../../../../../model/soulmate/SoulmateSkillInfoVO';
import { PathUtil } from '../../../../../runtime/assets/PathUtil';

/**
 * Fills a skill icon from the skill's info and binds its badge. The badge isn't calculated here:
 * `soulmateCtrl` sets it on the same path, so the icon only needs the ids of the soulmate and the
 * skill.
 */
const badge = { icon: ERPIconType.Default, skinType: eRpSkinType.upType };

export class SoulmateSkillIconItem extends SoulmateSkillBigItemUI {
  override $varName = 'SoulmateSkillIconItem';

  setData({ locked, level, soulmateRefId, skillRef }: SoulmateSkillInfoVO) {
    // Clears the selection left from earlier data, so call `setSelect` after `setData`.
    this.imgSelect.visible = false;
    this.imgSkill.skin = PathUtil.getSkill(skillRef.icon);
    this.imgSkill.gray = locked;
    this.imgMask.visible = locked;
    this.labLevel.text = `LV.${level}`;
    this.labLevel.visible = !locked;
    // Both ids form the path, so it has to be bound again whenever the icon shows another skill.
    RPMgr.rebind(this, RPSoulmatePath.soulmateSkillPath(soulmateRefId, skillRef.refId), badge);
  }

  setSelect(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }
}

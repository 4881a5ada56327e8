/**
 * Icon for the skill of a god in the temple, with the skill's level. A tap shows what the skill does at each grade (品)
 * of the god.
 */
import { Lang } from '../../../../core/text/Lang';
import { TempleSkillItemUI } from '../../../../gen/ui/ui/temple/item/TempleSkillItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { type TempleRef, TempleRefMgr } from '../../../../model/temple/TempleRefMgr';

export class TempleSkillItem extends TempleSkillItemUI {
  override $varName = 'TempleSkillItem';

  update(god: TempleRef, isPresent: boolean, stage: number, isClickable = true) {
    const rows = TempleRefMgr.it.getSkillRefs(god.refId);
    const skill = rows.find(({ godStage }) => godStage === stage);
    this.imgMask.visible = !isPresent;
    this.imgIcon.skin = `ui/skill/${rows[0]?.icon}.png`;
    this.lbLv.text = isPresent ? `Lv.${skill?.level ?? ''}` : Lang.p703;
    this.lbLv.color = isPresent ? '#d89570' : '#ea4d49';
    this.mouseEnabled = isClickable;
    this.clickHandler = isClickable ? () => ViewMgr.it.pushByName('SkillDialog', god) : null;
  }
}

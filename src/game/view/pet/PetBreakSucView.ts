/** Dialog after a pet has got a star: compares its attributes and its skill before and after. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { PetBreakSucViewUI } from '../../../gen/ui/ui/pet/PetBreakSucViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PetRefMgr } from '../../../model/pet/config/PetRefMgr';
import { PetSkillRefMgr } from '../../../model/pet/config/PetSkillRefMgr';
import { type PetStarRef, PetStarRefMgr } from '../../../model/pet/config/PetStarRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../model/talent/FightUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { growWith } from '../common/component/growWith';

declare global {
  interface ScreenArgs {
    /**
     * Unique id of the pet, with which `onInitUI` looks it up. It isn't the `itemRefId` that the
     * config tables use.
     */
    PetBreakSucView: number;
  }
}

export class PetBreakSucView extends BaseMediator<PetBreakSucViewUI> {
  static override readonly NAME = 'PetBreakSucView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetBreakSucViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { view } = this;
    const pet = PetProxy.re.getPetInfoByUniqueId(this.getArgs<'PetBreakSucView'>());
    // Without the pet there is nothing to compare, so the dialog closes before it touches any box.
    if (!pet) return this.destroy();
    const { itemRefId, breakLevel } = pet;
    // The pet already has its new star here, so the old row is one below. With `breakLevel` 3, the
    // rows for stars 2 and 3 are compared.
    const [before, after] = [breakLevel - 1, breakLevel].map((star) => PetStarRefMgr.it.getPetStarRef(itemRefId, star));
    if (before && after) {
      const [was, is] = [before, after].map(({ star }) => star + Lang.t43);
      PetUtil.setBox(view.boxLevel, `${Lang.languagePet.petBreakSucName}:`, was, is);
      // `attrId` is a comma-separated list: "1,3" becomes [1, 3]. If the pet has no config row,
      // the list is empty and `fill` destroys all six attribute boxes.
      this.fill(PetRefMgr.it.getPetRefById(itemRefId)?.attrId.split(',').map(Number) ?? [], before, after);
      this.showSkill(before, after);
    } else view.boxParts.visible = false;
    growWith(view, view.boxParts);
  }

  private fill(types: readonly number[], before: PetStarRef, after: PetStarRef) {
    const { boxAttr1, boxAttr2, boxAttr3, boxAttr4, boxAttr5, boxAttr6 } = this.view;
    const [was, is] = [before, after].map(({ effect }) => FightAttributionVO.parseByArr(effect));
    // The new star decides whether a type gets a second row for its percentage. Four types, two of
    // them with a percentage, make six rows and use all the boxes.
    const rows = types.flatMap((type) => [
      [type, false] as const,
      ...(is.getAttrVOByType(type).tenThousand > 0 ? [[type, true] as const] : []),
    ]);
    const boxes = [boxAttr1, boxAttr2, boxAttr3, boxAttr4, boxAttr5, boxAttr6];
    // Removes the boxes that no row needs: five rows leave `boxAttr6` to be destroyed.
    for (const box of boxes.slice(rows.length)) box.destroy();
    // Rows after the sixth are dropped, because `boxes[index]` would be undefined for them.
    rows.slice(0, boxes.length).forEach(([type, isPercent], index) => {
      const write = (set: FightAttributionVO) => PetUtil.getPetAttrShowStr(set.getAttrVOByType(type), isPercent);
      const name = FightUtil.type2ChineseName(type) + (isPercent ? Lang.t46 : Lang.t45);
      PetUtil.setBox(boxes[index], `${name}:`, write(was), write(is));
    });
  }

  /** Compares the old and the new skill. Hides the skill if the new star hasn't changed it. */
  private showSkill(before: PetStarRef, after: PetStarRef) {
    const { boxSkill, imgSkill, lbSkill, lbSkillLevel, htmlSkill, lbNextLevel, htmlNext } = this.view;
    const next = PetSkillRefMgr.it.getSkillRef(after.skillId);
    // A skill id without a config row is handled like an unchanged skill. The method must end
    // here, because the lines below read `next`.
    if (before.skillId === after.skillId || !next) return void boxSkill.destroy();
    // If the old star has no skill row, the new skill stands in, so icon, name and description are
    // still filled. Both levels are then the same.
    const old = PetSkillRefMgr.it.getSkillRef(before.skillId) ?? next;
    imgSkill.skin = PathUtil.petSkillIcon(old.icon);
    lbSkill.text = old.name;
    lbSkillLevel.text = old.level + Lang.hx22;
    htmlSkill.html = old.desc;
    lbNextLevel.text = next.level + Lang.hx22;
    htmlNext.html = PetUtil.getSkillGains(next);
  }
}

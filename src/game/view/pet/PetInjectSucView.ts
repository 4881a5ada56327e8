/**
 * Dialog after a pet has reached a higher injection level (附灵), which raises the limits of its attributes. Compares the
 * attributes and their limits before and after.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { PetInjectSucViewUI } from '../../../gen/ui/ui/pet/PetInjectSucViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { PetRefMgr } from '../../../model/pet/config/PetRefMgr';
import { type PetSoulRef, PetSoulRefMgr } from '../../../model/pet/config/PetSoulRefMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { FightAttributionVO } from '../../../model/talent/FightAttributionVO';
import { growWith } from '../common/component/growWith';

declare global {
  interface ScreenArgs {
    /**
     * Unique id of the pet whose injection level has risen.
     */
    PetInjectSucView: number;
  }
}

export class PetInjectSucView extends BaseMediator<PetInjectSucViewUI> {
  static override readonly NAME = 'PetInjectSucView';
  static override readonly fnId = eFnId.pet;
  override readonly layout = PetInjectSucViewUI;
  override readonly linesUp = true;

  override onInitUI() {
    const pet = PetProxy.re.getPetInfoByUniqueId(this.getArgs<'PetInjectSucView'>());
    // If the pet isn't found, the dialog closes without filling anything.
    if (!pet) return this.destroy();
    const { boxParts } = this.view;
    const stage = pet.injectionInfo?.level ?? 0;
    // The pet already has its new level, so the old row is one below: level 4 is compared with
    // level 3. If either row is missing, `boxParts` is hidden instead of being filled.
    const [before, after] = [stage - 1, stage].map((level) => PetSoulRefMgr.it.getPetSoulRef(pet.itemRefId, level));
    const types = PetRefMgr.it.getPetRefById(pet.itemRefId)?.attrId.split(',').map(Number) ?? [];
    if (before && after) this.fill(types, before, after);
    else boxParts.visible = false;
    growWith(this.view, boxParts);
  }

  /**
   * Each type uses a pair of boxes: one compares the value that the level's `effect` gives, the
   * other the limit from the same two config rows.
   */
  private fill(types: readonly number[], before: PetSoulRef, after: PetSoulRef) {
    const { view } = this;
    const { petInjectSucName, petInjectSucMaxName } = Lang.languagePet;
    PetUtil.setBox(view.boxLevel, petInjectSucName, before.level + Lang.p908, after.level + Lang.p908);
    const places = [
      [view.boxAttr1, view.boxMax1],
      [view.boxAttr2, view.boxMax2],
      [view.boxAttr3, view.boxMax3],
      [view.boxAttr4, view.boxMax4],
    ];
    // Removes both boxes of each unused place. Two types leave two places, so four boxes are
    // destroyed.
    for (const box of places.slice(types.length).flat()) box.destroy();
    // Types after the fourth are left out, because `places` has no boxes for them.
    types.slice(0, places.length).forEach((type, index) => {
      const [boxAttr, boxMax] = places[index];
      const name = PetUtil.getPetAttrChineseName(type);
      const value = ({ effect }: PetSoulRef) =>
        FightAttributionVO.parseByArr(effect).getAttrVOByType(type).getShowValue();
      // Name of the column in the config row that holds the limit of this type. A type without
      // such a column shows 0 as its limit, before and after.
      const column = PetUtil.getInjectTableKey(type);
      const cap = (row: PetSoulRef) => String(column ? row[column] : 0);
      PetUtil.setBox(boxAttr, `${name}:`, value(before), value(after));
      PetUtil.setBox(boxMax, `${StringUtil.format(petInjectSucMaxName, name)}:`, cap(before), cap(after));
    });
  }
}

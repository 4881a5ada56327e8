/** List entry for an attribute of a pet: how much its stars add now, and how much with the next star. */
import { Lang } from '../../../../core/text/Lang';
import { PetBreakAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetBreakAttrItemUI';
import { PetStarRefMgr } from '../../../../model/pet/config/PetStarRefMgr';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { FightAttributionVO } from '../../../../model/talent/FightAttributionVO';
import { FightUtil } from '../../../../model/talent/FightUtil';

/**
 * Looks up the pet by its unique id, takes the star rows for its current and its next
 * `breakLevel`, and formats the same attribute from both.
 */
export class PetBreakAttrItem extends PetBreakAttrItemUI {
  setData([type, uniqueId, isPercent]: readonly [type: number, uniqueId: number, isPercent: boolean]) {
    const { txtName, txtCur, txtNext, boxNext } = this;
    txtName.text = `${FightUtil.type2ChineseName(type)}${isPercent ? Lang.t46 : Lang.t45}:`;
    const pet = PetProxy.re.getPetInfoByUniqueId(uniqueId);
    // The name is already set here, but the other texts keep their previous content if the pet
    // isn't found.
    if (!pet) return;
    // A pet with `breakLevel` 2 gets the rows for 2 and 3. Without a row for 3, `boxNext` is
    // hidden below.
    const [now, next] = [0, 1].map((more) => PetStarRefMgr.it.getPetStarRef(pet.itemRefId, pet.breakLevel + more));
    const write = (row: typeof now) =>
      PetUtil.getPetAttrShowStr(FightAttributionVO.parseByArr(row?.effect).getAttrVOByType(type), isPercent);
    txtCur.text = write(now);
    boxNext.visible = !!next;
    txtNext.text = next ? write(next) : '';
  }
}

/** List entry for an attribute of a pet, and how much the next levels add to it. */
import { Lang } from '../../../../core/text/Lang';
import { copyMessage } from '../../../../framework/copyMessage';
import { PetUpgradeAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetUpgradeAttrItemUI';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { PetUtil } from '../../../../model/pet/PetUtil';

/**
 * Compares the attribute at the pet's level with the same attribute `step` levels higher, and
 * shows the difference next to the current value.
 */
export class PetUpgradeAttrItem extends PetUpgradeAttrItemUI {
  setData([type, uniqueId, step]: readonly [type: number, uniqueId: number, step: number]) {
    const { txtName, txtCur, txtNext } = this;
    txtName.text = `${PetUtil.getPetAttrChineseName(type)}:`;
    const pet = PetProxy.re.getPetInfoByUniqueId(uniqueId);
    if (!pet) return;
    const now = PetUtil.getPetAttrVO(pet.itemRefId, type, pet);
    txtCur.text = PetUtil.getPetAttrShowStr(now, now.isPercent);
    // With a step of 0 there is nothing to compare, so a fixed text replaces the gain.
    if (!step) {
      txtNext.text = Lang.p804;
      return;
    }
    // The level is raised on a copy, so the player's pet keeps its own: level 10 with step 5 is
    // calculated as 15.
    const next = PetUtil.getPetAttrVO(pet.itemRefId, type, { ...copyMessage(pet), level: pet.level + step });
    txtNext.text = `+${PetUtil.getPetNextAddAttrShowStr(now, next, next.isPercent)}`;
  }
}

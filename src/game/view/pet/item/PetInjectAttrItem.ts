/**
 * List entry for an attribute of a pet. Players increase it with injections (附灵), up to a limit. The entry shows the
 * increase so far and the limit.
 */
import { MathUtil } from '../../../../core/util/MathUtil';
import { PetInjectAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetInjectAttrItemUI';
import { PetSoulRefMgr } from '../../../../model/pet/config/PetSoulRefMgr';
import { PetProxy } from '../../../../model/pet/PetProxy';
import { PetUtil } from '../../../../model/pet/PetUtil';

export class PetInjectAttrItem extends PetInjectAttrItemUI {
  setData([type, uniqueId]: readonly [type: number, uniqueId: number]) {
    this.txtName.text = `${PetUtil.getPetAttrChineseName(type)}:`;
    const pet = PetProxy.re.getPetInfoByUniqueId(uniqueId);
    const row = pet && PetSoulRefMgr.it.getPetSoulRef(pet.itemRefId, pet.injectionInfo?.level ?? 0);
    const column = PetUtil.getInjectTableKey(type);
    const cap = (column && row?.[column]) || 0;
    const value = pet?.injectionInfo?.attrs.find((attr) => attr.type === type)?.value ?? 0;
    this.txtCur.text = '';
    this.txtNext.text = `${MathUtil.brief(value)}/${MathUtil.brief(cap)}`;
    this.bar.value = cap ? value / cap : 0;
  }
}

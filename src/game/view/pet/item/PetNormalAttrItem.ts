/** List entry for an attribute of a pet: shows the value with which each pet of this kind begins. */
import { PetNormalAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetNormalAttrItemUI';
import { PetUtil } from '../../../../model/pet/PetUtil';

export class PetNormalAttrItem extends PetNormalAttrItemUI {
  setData([type, itemRefId]: readonly [type: number, itemRefId: number]) {
    this.txtName.text = `${PetUtil.getPetAttrChineseName(type)}:`;
    this.txtCur.text = PetUtil.getPetAttrShowStr(PetUtil.getPetAttrVO(itemRefId, type));
  }
}

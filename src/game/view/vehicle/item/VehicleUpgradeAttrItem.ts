/** An attribute of the vehicle that is enhanced, as a row like those of pets. */
import { PetUpgradeAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetUpgradeAttrItemUI';
import type { AttributeRow } from './VehicleAttrItem';

export class VehicleUpgradeAttrItem extends PetUpgradeAttrItemUI {
  setData({ name, value, add }: AttributeRow) {
    this.txtName.text = name;
    this.txtCur.text = value;
    this.txtNext.text = add;
  }
}

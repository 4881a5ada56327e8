/** List entry for an attribute of a vehicle, and how much the next levels add to it. It uses the layout for pets. */
import { PetUpgradeAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetUpgradeAttrItemUI';
import type { AttributeRow } from './VehicleAttrItem';

export class VehicleUpgradeAttrItem extends PetUpgradeAttrItemUI {
  setData({ name, value, add }: AttributeRow) {
    this.txtName.text = name;
    this.txtCur.text = value;
    this.txtNext.text = add;
  }
}

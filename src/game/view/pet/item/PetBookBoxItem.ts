/** A kind of pet in the handbook; a badge tells of its gift. */
import { RPMgr } from '../../../../framework/RPMgr';
import { PetBookBoxItemUI } from '../../../../gen/ui/ui/pet/item/PetBookBoxItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { PetProxy } from '../../../../model/pet/PetProxy';

export class PetBookBoxItem extends PetBookBoxItemUI {
  override $varName = 'PetBookBoxItem';

  setData(pet: ItemVO) {
    const isKnown = PetProxy.re.getPetIsGet(pet.itemRefId);
    this.item.showTipsEnable = false;
    this.item.setData(pet);
    this.item.gray = !isKnown;
    this.imgNotHas.visible = !isKnown;
    RPMgr.setIcon(PetProxy.re.isPetCanActive(pet.itemRefId), this.item);
  }
}

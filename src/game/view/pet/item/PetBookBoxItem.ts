/** Cell for a kind of pet in the handbook. A badge shows that the player can claim a reward for the pet. */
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

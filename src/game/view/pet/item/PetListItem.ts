/** List entry for a pet that the player can give to a talent (staff member). */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdPetInfoVO } from '../../../../gen/proto/pet_pb';
import { PetListItemUI } from '../../../../gen/ui/ui/pet/item/PetListItemUI';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { showPetHead } from './petHead';

export class PetListItem extends PetListItemUI {
  override $varName = 'PetListItem';

  /** `power` is the power of the pet that the talent (staff member) has now. If `pet` is stronger, it gets a mark. */
  setData(pet: CmdPetInfoVO, power?: number) {
    const { itemRefId, talentRefId } = pet;
    showPetHead(this, pet);
    this.txtOwner.text = talentRefId ? `[${VehicleUtil.getOwnerName(talentRefId)}]` : '';
    this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    this.imgRP.visible = power !== undefined && PetUtil.getPetPower(itemRefId, pet) > power;
  }
}

/** A pet that a talent could have along; a mark tells that it is better than the present one. */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdPetInfoVO } from '../../../../gen/proto/pet_pb';
import { PetListItemUI } from '../../../../gen/ui/ui/pet/item/PetListItemUI';
import { PetUtil } from '../../../../model/pet/PetUtil';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { showPetHead } from './petHead';

export class PetListItem extends PetListItemUI {
  override $varName = 'PetListItem';

  /** The power to beat, if there is one. */
  setData(pet: CmdPetInfoVO, power?: number) {
    const { itemRefId, talentRefId } = pet;
    showPetHead(this, pet);
    this.txtOwner.text = talentRefId ? `[${VehicleUtil.getOwnerName(talentRefId)}]` : '';
    this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    this.imgRP.visible = power !== undefined && PetUtil.getPetPower(itemRefId, pet) > power;
  }
}

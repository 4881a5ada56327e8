/** Small cell for a vehicle, with its level, and a mark if a talent (staff member) drives it. */
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import { PetItemBoxUI } from '../../../../gen/ui/ui/pet/item/PetItemBoxUI';
import { ItemVO } from '../../../../model/item/ItemVO';

export class VehicleItemBox extends PetItemBoxUI {
  override $varName = 'VehicleItemBox';

  setData({ itemRefId, level, talentRefId }: CmdVehicleInfoVO) {
    this.item.showTipsEnable = false;
    this.item.setData(new ItemVO(itemRefId));
    this.lbLevel.text = `Lv.${level}`;
    this.imgOwned.visible = talentRefId > 0;
  }

  hideOwned() {
    this.imgOwned.visible = false;
  }
}

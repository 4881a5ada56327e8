/** List entry for a vehicle that the player can give to a talent (staff member). */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import { VehicleListItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleListItemUI';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { showVehicleHead } from './vehicleHead';

export class VehicleListItem extends VehicleListItemUI {
  override $varName = 'VehicleListItem';

  /** Shows `vehicle`, with a badge if its power is greater than `power`, the power of the talent's current vehicle. */
  setData(vehicle: CmdVehicleInfoVO, power?: number) {
    const { itemRefId, talentRefId } = vehicle;
    showVehicleHead(this, vehicle);
    this.txtOwner.text = talentRefId ? `[${VehicleUtil.getOwnerName(talentRefId)}]` : '';
    this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    this.imgRP.visible = power !== undefined && VehicleUtil.getVehiclePower(itemRefId, vehicle) > power;
  }
}

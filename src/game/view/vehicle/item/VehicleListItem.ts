/** List entry for a vehicle that the player can give to a talent (staff member). */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import { VehicleListItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleListItemUI';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { showVehicleHead } from './vehicleHead';

export class VehicleListItem extends VehicleListItemUI {
  override $varName = 'VehicleListItem';

  /** Shows `vehicle`. If it has more power than the vehicle that it would replace (`power`), it gets a badge. */
  setData(vehicle: CmdVehicleInfoVO, power?: number) {
    const { itemRefId, talentRefId } = vehicle;
    showVehicleHead(this, vehicle);
    this.txtOwner.text = talentRefId ? `[${VehicleUtil.getOwnerName(talentRefId)}]` : '';
    this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    this.imgRP.visible = power !== undefined && VehicleUtil.getVehiclePower(itemRefId, vehicle) > power;
  }
}

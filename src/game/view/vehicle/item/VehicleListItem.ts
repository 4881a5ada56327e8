/** A vehicle that a talent could drive; a mark tells that it is better than the present one. */
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import { VehicleListItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleListItemUI';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { showVehicleHead } from './vehicleHead';

export class VehicleListItem extends VehicleListItemUI {
  override $varName = 'VehicleListItem';

  /** The power to beat, if there is one. */
  setData(vehicle: CmdVehicleInfoVO, power?: number) {
    const { itemRefId, talentRefId } = vehicle;
    showVehicleHead(this, vehicle);
    this.txtOwner.text = talentRefId ? `[${VehicleUtil.getOwnerName(talentRefId)}]` : '';
    this.txtOwner.color = GameUtil.getOrderColor(VehicleUtil.getOwnerOrder(talentRefId));
    this.imgRP.visible = power !== undefined && VehicleUtil.getVehiclePower(itemRefId, vehicle) > power;
  }
}

/** Card for a kind of vehicle that the player can make. A tap on its preview button shows the vehicle's details. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { EventCenter } from '../../../../framework/EventCenter';
import { VehicleGarageItem } from './VehicleGarageItem';

export class VehicleProduceListItem extends VehicleGarageItem {
  override $varName = 'VehicleProduceListItem';

  protected override openPreview() {
    EventCenter.event(NotifyName.VEHICLE_SHOW_VEHICLE_DETAIL, this.getRef);
  }
}

/** A kind of vehicle that can be made; its preview is asked of the screen around it. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { EventCenter } from '../../../../framework/EventCenter';
import { VehicleGarageItem } from './VehicleGarageItem';

export class VehicleProduceListItem extends VehicleGarageItem {
  override $varName = 'VehicleProduceListItem';

  protected override openPreview() {
    EventCenter.event(NotifyName.VEHICLE_SHOW_VEHICLE_DETAIL, this.getRef);
  }
}

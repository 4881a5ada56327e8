/** List entry for a kind of vehicle, with a checkbox. */
import { VehicleQualityTickUI } from '../../../../gen/ui/ui/vehicle/item/VehicleQualityTickUI';
import { ItemVO } from '../../../../model/item/ItemVO';

export class VehicleQualityTick extends VehicleQualityTickUI {
  setData(itemRefId: number, isTicked: boolean) {
    this.item.showTipsEnable = false;
    this.item.setData(new ItemVO(itemRefId));
    this.check.selected = isTicked;
  }
}

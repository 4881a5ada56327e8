/** Heads a group of rows. */
import { VehicleRowsTitleUI } from '../../../../gen/ui/ui/vehicle/item/VehicleRowsTitleUI';

export class VehicleRowsTitle extends VehicleRowsTitleUI {
  constructor(title: string) {
    super();
    this.lbTitle.text = title;
  }
}

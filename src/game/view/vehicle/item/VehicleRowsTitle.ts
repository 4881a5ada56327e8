/** Heading between two groups of list entries, for example above vehicles that other talents (staff members) drive. */
import { VehicleRowsTitleUI } from '../../../../gen/ui/ui/vehicle/item/VehicleRowsTitleUI';

export class VehicleRowsTitle extends VehicleRowsTitleUI {
  constructor(title: string) {
    super();
    this.lbTitle.text = title;
  }
}

/** Box with a checkbox for each kind of vehicle of one quality. The player ticks the kinds to make. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { hearTaps } from '../../../../core/util/listBinding';
import { VehicleOrderBoxUI } from '../../../../gen/ui/ui/vehicle/item/VehicleOrderBoxUI';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { VehicleQualityTick } from './VehicleQualityTick';

export class VehicleOrderBox extends VehicleOrderBoxUI {
  override $varName = 'VehicleOrderBox';
  private order = 0;
  private readonly ticked = new Set<number>();

  init(order: number) {
    this.order = order;
    this.lbOrder.text = VehicleUtil.getOrderName(order);
    this.draw();
  }

  getOrder() {
    return this.order;
  }

  /**
   * Returns the number of stars of each ticked kind of vehicle, lowest first. No two kinds in this box have the same
   * number of stars.
   */
  getSelectedQuality() {
    return [...this.ticked].sort((a, b) => a - b);
  }

  private draw() {
    const { listKinds, ticked } = this;
    const rows = VehicleUtil.getVehicleByOrder(this.order);
    listKinds.itemRender = VehicleQualityTick;
    listKinds.renderHandler = (cell: VehicleQualityTick, index: number) =>
      cell.setData(rows[index].id, ticked.has(rows[index].quality));
    hearTaps(listKinds, (index) => {
      if (rows[index]) this.tick(rows[index].quality);
    });
    listKinds.array = rows;
  }

  private tick(quality: number) {
    if (!this.ticked.delete(quality)) this.ticked.add(quality);
    this.listKinds.refresh();
    this.event(NotifyName.VEHICLE_QUICK_PRODUCE_SELECT_ORDER);
  }
}

/** Small picture with a vehicle's number of stars, in the colour of its quality. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { VehicleQualityItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleQualityItemUI';
import type { VehicleRef } from '../../../../model/vehicle/config/VehicleRefMgr';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';

/**
 * Turns an order and a number of stars into a picture, a text and its outline colour; `setData`
 * takes both values from a config row and leaves the drawing to `setData2`, which also serves
 * callers without a row.
 */
export class VehicleQualityItem extends VehicleQualityItemUI {
  override $varName = 'VehicleQualityItem';

  setData({ order, quality }: VehicleRef) {
    this.setData2(order, quality);
  }

  setData2(order: number, quality: number) {
    this.imgQuality.skin = VehicleUtil.getQualityPath(order);
    this.lbQuality.text = String(quality);
    this.lbQuality.strokeColor = GameUtil.VehicleQualityColor(order);
  }
}

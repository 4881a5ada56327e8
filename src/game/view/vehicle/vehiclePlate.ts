/** Fills the upper part of screens about one vehicle: its picture, name, quality and stars. */
import { ItemColor } from '../../../core/defs/Colors';
import type { VehicleDetailViewUI } from '../../../gen/ui/ui/vehicle/VehicleDetailViewUI';
import type { VehicleRef } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { drawStars } from '../common/item/drawStars';

/**
 * Sets one fixed background for all vehicles, finds the picture by the vehicle's id, and takes the
 * name's colour and the label from `order` and the stars from `quality`. `Plate` names just the
 * controls that are used, so another view that has them can be passed too.
 */
type Plate = Pick<VehicleDetailViewUI, 'imgBg' | 'boxVehicle' | 'txtName' | 'imgOrder' | 'fontStar'>;

const BACKGROUND = 'single/bg/chm_bg_01.jpg';

export function showVehiclePlate(view: Plate, { id, name, order, quality }: VehicleRef) {
  view.imgBg.skin = BACKGROUND;
  VehicleUtil.putContainer(id, view.boxVehicle, 0.6);
  view.txtName.text = name;
  view.txtName.color = ItemColor[order];
  view.imgOrder.skin = PathUtil.qualityLabelImg(order);
  drawStars(view.fontStar, quality);
}

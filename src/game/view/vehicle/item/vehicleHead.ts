/** Fills the short description of a vehicle in lists and dialogs: picture, name, level, power and attributes. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import type { VehicleHeadUI } from '../../../../gen/ui/ui/vehicle/item/VehicleHeadUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { VehicleRefMgr } from '../../../../model/vehicle/config/VehicleRefMgr';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { attributeRows, VehicleAttrItem } from './VehicleAttrItem';

/** Controls of a view that contains the layout `ui/vehicle/item/VehicleHead`. */
type Head = Pick<
  VehicleHeadUI,
  'imgQuality' | 'imgItem' | 'imgStar' | 'lbName' | 'txtLevel' | 'txtPower' | 'txtOwner' | 'listAttr'
>;

/**
 * Draws from the config row of the vehicle's kind and from the vehicle's own record. Without a
 * config row it returns before it changes anything, so an entry that is used again keeps its
 * earlier contents.
 */
export function showVehicleHead(view: Head, vehicle: CmdVehicleInfoVO) {
  const { itemRefId, level } = vehicle;
  const row = VehicleRefMgr.it.getVehicleRefById(itemRefId);
  if (!row) return;
  view.imgQuality.skin = PathUtil.getItemQualityBg(row.order);
  view.imgItem.skin = new ItemVO(itemRefId).getItemIcon();
  view.imgStar.skin = `ui/common/newStar_v_0${row.quality}.png`;
  view.lbName.text = row.name;
  view.lbName.color = GameUtil.getOrderColor(row.order);
  view.txtLevel.text = `Lv.${level}`;
  view.txtPower.text = `${Lang.p411}:${VehicleUtil.getVehiclePower(itemRefId, vehicle)}`;
  // Clears the owner of an earlier vehicle. A caller that shows an owner has to write it after
  // this call, as `VehicleListItem` does, or it is lost.
  view.txtOwner.text = '';
  // `attributeRows` gets no second set here, so it compares the attributes with themselves and
  // leaves the `add` text of its rows empty.
  GameUtil.setList(
    view.listAttr,
    attributeRows(VehicleUtil.getTotalAttrVo(itemRefId, level, vehicle)),
    VehicleAttrItem,
  );
}

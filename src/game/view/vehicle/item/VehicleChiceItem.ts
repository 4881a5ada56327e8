/** List entry for a talent (staff member) who can get a vehicle, with the vehicle that the talent drives now. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { MathUtil } from '../../../../core/util/MathUtil';
import { type Callback, NodeEvent, type PointerEvent, runCallback } from '../../../../engine';
import { VehicleChoiceItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleChoiceItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { VehicleRefMgr } from '../../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../../model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

/**
 * Keeps the talent and the callback from the last `setData`, draws the entry from that talent, and
 * answers a tap by running the callback with the talent's id. A talent without a vehicle is chosen
 * at once; one who has a vehicle is chosen after a confirmation. `destroy` clears both fields.
 */
export class VehicleChiceItem extends VehicleChoiceItemUI {
  override $varName = 'VehicleChiceItem';
  private talent: TalentInfoVO | null = null;
  private chosen: Callback | null = null;

  constructor() {
    super();
    // The listener is added once here and reads the fields when a tap comes. Added in `setData`,
    // it would pile up each time the entry is filled again.
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  setData(talent: TalentInfoVO, chosen: Callback) {
    this.talent = talent;
    this.chosen = chosen;
    this.imgQuality.skin = PathUtil.getItemQualityBg(talent.order);
    this.imgHead.skin = PathUtil.getPaintingHeadBg(talent.ref);
    this.lbFriendName.text = talent.ref.name;
    this.lbFriendName.color = TalentNameOrderColor[talent.order];
    this.lbPower.text = MathUtil.brief(talent.power);
    this.showVehicle();
  }

  private showVehicle() {
    const { lb1, lb2, lbVehicleName, lbLv, lbVehiclePower, talent } = this;
    // A `carUniqueId` of 0 means that the talent drives nothing, and skips the lookup. The vehicle
    // and its config row can each be missing, so the name falls back to an empty text and its
    // colour to that of order 1.
    const vehicle = talent?.carUniqueId ? VehicleProxy.re.getVehicleInfoByTalentId(talent.talentRefId) : undefined;
    const row = vehicle && VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
    lb1.visible = lb2.visible = !!row;
    lbVehicleName.text = row?.name ?? '';
    lbVehicleName.color = GameUtil.getOrderColor(row?.order ?? 1);
    lbLv.text = vehicle ? `Lv.${vehicle.level}` : '';
    lbVehiclePower.text = vehicle ? MathUtil.brief(VehicleUtil.getVehiclePower(vehicle.itemRefId, vehicle)) : '';
  }

  private onTap({ target }: PointerEvent) {
    // The fields are read when `choose` runs, not when the tap comes. If the entry is destroyed
    // while the confirmation is open, `runCallback` gets null and undefined instead of the old
    // callback and id.
    const choose = () => runCallback(this.chosen, this.talent?.talentRefId);
    if (!this.talent?.carUniqueId) return choose();
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(target));
    UIHelper.showConfirmView(Lang.zz115, choose);
  }

  override destroy(...flags: Parameters<VehicleChoiceItemUI['destroy']>) {
    this.talent = this.chosen = null;
    super.destroy(...flags);
  }
}

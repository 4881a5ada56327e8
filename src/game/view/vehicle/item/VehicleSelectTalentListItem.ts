/**
 * List entry for a talent (staff member) whom the player can choose as the driver of a vehicle. It shows the talent's
 * attributes, power and current vehicle.
 */
import { eAttributeType } from '../../../../core/defs/eAttributeType';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { VehicleSelectTalentListItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleSelectTalentListItemUI';
import { FightUtil } from '../../../../model/talent/FightUtil';
import type { TalentInfoVO } from '../../../../model/talent/TalentInfoVO';
import { VehicleRefMgr } from '../../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../../model/vehicle/VehicleProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Fills the entry from a talent's record, asks `FightUtil` for the attributes and the power, and
 * finds the vehicle in two steps: the owned record by `carUniqueId`, then the config row of its
 * kind. The entry handles no taps itself; the screen that owns the list sets the handler of
 * `btnEquip`.
 */
const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

export class VehicleSelectTalentListItem extends VehicleSelectTalentListItemUI {
  override $varName = 'VehicleSelectTalentListItem';

  setData({ talentRefId, ref, level, carUniqueId }: TalentInfoVO) {
    // Only the id is passed on, so these values come from what `FightUtil` finds for it, not from
    // the object given to `setData`.
    const value = (type: eAttributeType) => FightUtil.getTalentFightValueWithBrief(talentRefId, type);
    this.imgQuality.skin = PathUtil.getItemQualityBg(ref.order);
    this.imgHead.skin = PathUtil.getPaintingHeadBg(ref);
    this.lbName.text = ref.name;
    this.lbName.color = GameUtil.getOrderColor(ref.order);
    this.lbLevel.text = `Lv.${level}`;
    this.lbManagement.text = value(operate);
    this.lbEloquence.text = `${value(minAtk)}-${value(maxAtk)}`;
    this.lbMorale.text = `${value(minHp)}-${value(maxHp)}`;
    this.lbPower.text = `${Lang.p411}:${FightUtil.getTalentPower(talentRefId)}`;
    const vehicle = carUniqueId ? VehicleProxy.re.getVehicleInfoByUniqueId(carUniqueId) : undefined;
    const row = vehicle && VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
    this.lbOwner.text = row ? `[${row.name}]` : '';
    this.lbOwner.color = GameUtil.getOrderColor(row?.order ?? 1);
    // The label depends on `carUniqueId` alone, but the name above needs the config row too. If a
    // talent has an id whose vehicle is not found, the label is that of a driver and the name
    // stays empty.
    this.btnEquip.label = carUniqueId ? Lang.p802 : Lang.p803;
  }
}

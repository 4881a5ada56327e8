/** Card for a vehicle: either one that the player owns, or a kind of vehicle that the player can make. */
import { PlayerLevelRefMgr } from '../../../../core/config/PlayerLevelRefMgr';
import { BeVoF4Type } from '../../../../core/defs/BeVoF4Type';
import { ItemColor } from '../../../../core/defs/Colors';
import { VehicleDetailViewType } from '../../../../core/defs/VehicleDetailViewType';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdVehicleInfoVO } from '../../../../gen/proto/vehicle_pb';
import { VehicleGarageItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleGarageItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { GlobalData } from '../../../../model/player/GlobalData';
import type { VehicleRef } from '../../../../model/vehicle/config/VehicleRefMgr';
import { VehicleUtil } from '../../../../model/vehicle/VehicleUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { drawStars } from '../../common/item/drawStars';

/**
 * Holds a config row and, for an owned vehicle, its record. The card is invisible until `setData`
 * fills it; the caller then picks what it shows, with `showEnhanceInfo` for level, driver and
 * power, or `showProduceInfo` for a kind to make. `showEnhanceInfo` works from the stored fields,
 * so it has to come after `setData`. A tap on the preview button ends in `openPreview`, which a
 * subclass can replace.
 */
const STAR = 26;

export class VehicleGarageItem extends VehicleGarageItemUI {
  override $varName = 'VehicleGarageItem';
  $f4 = '';
  private row: VehicleRef | null = null;
  private vehicle: CmdVehicleInfoVO | null = null;

  constructor() {
    super();
    this.visible = false;
    this.btnPreview.on(NodeEvent.Tap, this, this.preview);
  }

  get getRef() {
    return this.row;
  }

  get getVO() {
    return this.vehicle;
  }

  setData(row: VehicleRef, vehicle?: CmdVehicleInfoVO) {
    this.row = row;
    this.vehicle = vehicle ?? null;
    this.visible = true;
    // The value is built from the kind of vehicle, not from the owned record, so two cards of the
    // same kind get the same one.
    this.$f4 = BeVoF4Type.VEHICLE + row.id;
    const { txtName, imgVehicle, imgBg, boxStar, imgCanMake } = this;
    txtName.text = row.name;
    txtName.color = ItemColor[row.order];
    imgVehicle.skin = PathUtil.getVehiclePath(row.id);
    imgVehicle.hideOld();
    // The number in the picture's name falls as the order rises: order 1 gives `chm_img_21`, order
    // 4 gives `chm_img_18`.
    imgBg.skin = `ui/vehicle/chm_img_${22 - row.order}.png`;
    drawStars(boxStar, row.quality, 1, STAR);
    imgCanMake.visible = false;
  }

  showEnhanceInfo() {
    const { row, vehicle, txtPower, txtLevel, imgOrder, txtOwner } = this;
    txtPower.visible = this.imgCanMake.visible = this.imgSelect.visible = this.btnPreview.visible = false;
    // The parts above are hidden first, so a card without an owned vehicle stops here without a
    // power or a preview button.
    if (!row || !vehicle) return;
    // The highest level shown is the smaller of two limits, that of the kind and that of the
    // player's level. With 80 for the kind and 30 for the player, the card shows 30; if the
    // player's level has no config row, it shows 0.
    const ofPlayer = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxVehicleLevel ?? 0;
    const driver = VehicleUtil.getOwnerName(vehicle.talentRefId);
    txtLevel.text = StringUtil.format(Lang.Lang.lb33, vehicle.level, Math.min(row.maxEnhanceLevel, ofPlayer));
    imgOrder.visible = !!driver;
    txtOwner.text = driver ? StringUtil.format(Lang.Lang.lb34, driver) : Lang.Lang.lb35;
    txtPower.visible = true;
    this.setScore(VehicleUtil.getVehiclePower(row.id, vehicle));
  }

  showProduceInfo(canMake: boolean) {
    const { txtPower, txtLevel, imgOrder, txtOwner, imgCanMake, btnPreview } = this;
    txtPower.visible = txtLevel.visible = imgOrder.visible = txtOwner.visible = false;
    imgCanMake.visible = canMake;
    btnPreview.visible = true;
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }

  /**
   * Writes the text and leaves its visibility alone, so a caller can replace the power without
   * changing what the card shows.
   */
  setScore(power: number) {
    this.txtPower.text = MathUtil.brief(power);
  }

  setGray(gray: boolean) {
    this.gray = gray;
  }

  private preview(event: PointerEvent) {
    // The button is inside the card. Without this, the tap would go on to the card and could also
    // count as a tap on it.
    event.stopPropagation();
    this.openPreview();
  }

  protected openPreview() {
    if (this.row) ViewMgr.it.pushByName('VehicleDetailView', [VehicleDetailViewType.INFO, this.row]);
  }
}

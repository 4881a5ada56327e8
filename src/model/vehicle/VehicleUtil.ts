/** Helper functions for vehicles (座驾): they return bonuses, names and pictures, and open the screens about vehicles. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { VehicleDetailViewType } from '../../core/defs/VehicleDetailViewType';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { type Box, Image, type PointerEvent, type Skeleton } from '../../engine';
import { Dictionary } from '../../framework/Dictionary';
import type { CmdVehicleInfoVO } from '../../gen/proto/vehicle_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import { FightAttrShowVO } from '../talent/FightAttrShowVO';
import { TalentProxy } from '../talent/TalentProxy';
import { VehicleLevelRefMgr } from './config/VehicleLevelRefMgr';
import { VehicleRefMgr } from './config/VehicleRefMgr';
import { VehicleProxy } from './VehicleProxy';
import type { Range } from './VehicleStrength';
import {
  canRefit,
  getEnhanceCost,
  getMaxEnhanceLevel,
  getVehiclePower,
  isAluminiumEnough,
  sortResult,
} from './vehicleGrowth';
import { vehicleRules } from './vehicleRules';

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const MODEL_BOTTOM = 30;
const PICTURE_BOTTOM = 200;
/**
 * Id of the vehicle that each `Box` should show now. Animations of earlier vehicles that finish loading too late are
 * discarded.
 */
const wanted = new WeakMap<Box, number>();

export class VehicleUtil {
  static readonly maxRefitPartNum = 4;

  // ---- bonuses and power of vehicles

  /** Returns all bonuses of the vehicle at this level. */
  static getTotalAttrVo(itemRefId: number, level: number, vehicle?: CmdVehicleInfoVO): FightAttributionVO {
    return vehicleRules().total(itemRefId, level, vehicle);
  }

  /** Returns by how much the vehicle raises shop income at this level. */
  static getMgrByLv(itemRefId: number, level: number, vehicle?: CmdVehicleInfoVO): number {
    return vehicleRules().operate(itemRefId, level, vehicle);
  }

  /** Returns by how much the vehicle would raise shop income if a refit added this percentage. */
  static getNewMgr(percent: number, itemRefId: number, level: number): number {
    return VehicleLevelRefMgr.it.getLvEff(itemRefId, level, eAttributeType.operate) * (1 + percent / 100);
  }

  /** Returns the lowest and highest attack at this level. */
  static getEloquenceByLv(itemRefId: number, level: number, vehicle?: CmdVehicleInfoVO): Range {
    return vehicleRules().force(itemRefId, level, vehicle);
  }

  /** Returns the lowest and highest health that the vehicle gives to its driver at this level. */
  static getMoraleByLevel(itemRefId: number, level: number, vehicle?: CmdVehicleInfoVO): Range {
    return vehicleRules().stamina(itemRefId, level, vehicle);
  }

  /**
   * Returns the bonuses that the vehicle gives to the talent (staff member) who drives it, by attribute. Empty if the
   * player doesn't own the vehicle.
   */
  static getVehicleAttr(uniqueId: number): Dictionary<FightAttrShowVO> {
    const values = Dictionary.create<FightAttrShowVO>();
    const vehicle = VehicleProxy.re.getVehicleInfoByUniqueId(uniqueId);
    if (!vehicle) return values;
    for (const { attrRefId, attrNum } of vehicleRules().lent(vehicle).attrs)
      values.set(attrRefId, new FightAttrShowVO(attrRefId, attrNum));
    return values;
  }

  /** Returns how much the power changes if refits change attack and health by these percentages. */
  static getVehicleDifLevelPower(force: number, stamina: number, itemRefId: number, vehicle: CmdVehicleInfoVO): number {
    const values = VehicleLevelRefMgr.it.getLvEffVo(itemRefId, vehicle.level) ?? new FightAttributionVO();
    return vehicleRules().weigh(values, (type) => byKind(type, force, stamina) / 100);
  }

  /** Returns the power that the vehicle would have if attack and health were raised by these fractions. */
  static getVehiclePowerByAttr(force: number, stamina: number, _itemRefId: number, vehicle: CmdVehicleInfoVO): number {
    const values = FightAttributionVO.parse(VehicleUtil.getVehicleAttr(vehicle.uniqueId));
    return vehicleRules().weigh(values, (type) => 1 + byKind(type, force, stamina));
  }

  /** Returns true if the player can activate another echo, which is a bonus for good inscriptions. */
  static canActiveEcho(uniqueId: number) {
    const vehicle = VehicleProxy.re.getVehicleInfoByUniqueId(uniqueId);
    return !!vehicle && vehicleRules().canWake(vehicle);
  }

  static readonly getVehiclePower = getVehiclePower;
  static readonly getEnhanceCost = getEnhanceCost;
  static readonly isAluminiumEnough = isAluminiumEnough;
  static readonly getMaxEnhanceLevel = getMaxEnhanceLevel;
  static readonly sortResult = sortResult;
  static readonly canRefit = canRefit;

  static getRefitItemNum() {
    return ItemUtils.getResItemNum(eItem.RefitItem);
  }

  static getRefitTotalScore(list: readonly { score: number }[]) {
    return list.reduce((sum, { score }) => sum + score, 0);
  }

  static getRefitInfo<Info extends { refId: number }>(list: readonly Info[], refId: number): Info | null {
    return list.find((info) => info.refId === refId) ?? null;
  }

  // ---- names and pictures

  static getVehicleByOrder(order: number) {
    return VehicleRefMgr.it.getAllRefs().filter((row) => row.order === order);
  }

  static getOrderName(order: number): string {
    return [Lang.p162, Lang.p163, Lang.p164, Lang.p165, Lang.p166, Lang.p167][order - 1] ?? '';
  }

  static getOwnerName(talentRefId: number): string {
    return TalentProxy.re.getTalentInfoVO(talentRefId)?.ref.name ?? '';
  }

  static getOwnerOrder(talentRefId: number): number {
    return TalentProxy.re.getTalentInfoVO(talentRefId)?.ref.order ?? 1;
  }

  static getQualityPath(quality: number) {
    return `ui/vehicle/chm_img_${25 + quality}.png`;
  }

  static getEpigraphTypeIcon(part: number) {
    const icon = [4, 1, 3, 2][part - 1];
    return icon ? `ui/vehicle/icon_mw_0${icon}.png` : '';
  }

  static getEpigraphTypeName(part: number): string {
    return Lang.VehicleEpigraphTypeName[part - 1] ?? '';
  }

  static getEpigraphOrderBg(order: number) {
    return `ui/vehicle/btn_chm_0${1 + order}.png`;
  }

  /** Shows the vehicle in a box, and removes what the box has shown before. */
  static putContainer(itemRefId: number, container: Box, scale = 0.6, _caller = '', imageScale = 1) {
    wanted.set(container, itemRefId);
    if (VehicleRefMgr.it.getVehicleRefById(itemRefId)?.showSpine !== 1) {
      const image = new Image(PathUtil.getVehiclePath(itemRefId));
      image.scale.set(imageScale);
      Object.assign(image, { anchorX: 0.5, anchorY: 1 });
      container.destroyChildren();
      container.addChild(image).pos(container.width / 2, container.height + PICTURE_BOTTOM);
      return;
    }
    GameUtil.getSkeletonByPath(`ui/vehicle/vehicle/spine/${itemRefId}.sk`, (model: Skeleton) => {
      if (container.destroyed || wanted.get(container) !== itemRefId) return model.destroy();
      container.destroyChildren();
      model.scale.set(scale);
      container.addChild(model).pos(container.width / 2, container.height - MODEL_BOTTOM);
    });
  }

  // ---- opening screens about vehicles

  static showVehicleGarageView(from: unknown, click?: PointerEvent) {
    if (!OpenMgr.checkTipsOpen(eFnId.vehicle, click)) return;
    ViewMgr.it.pushFrom(click?.target, 'VehicleGarageView', [from]);
  }

  static showVehicleDetailView(uniqueId: number) {
    const vehicle = VehicleProxy.re.getVehicleInfoByUniqueId(uniqueId);
    const row = vehicle && VehicleRefMgr.it.getVehicleRefById(vehicle.itemRefId);
    if (row) ViewMgr.it.pushByName('VehicleDetailView', [VehicleDetailViewType.ENHANCE, row, vehicle]);
  }

  static showVehicleDetailViewByItemId(itemRefId: number) {
    const row = VehicleRefMgr.it.getVehicleRefById(itemRefId);
    if (row) ViewMgr.it.pushByName('VehicleDetailView', [VehicleDetailViewType.INFO, row]);
  }

  /** Lets the player choose a vehicle for a talent (staff member), and calls `chosen` with the vehicle's id. */
  static showVehicleSelectView(talentRefId: number, chosen: (uniqueId: number) => unknown, equipMode?: unknown) {
    ViewMgr.it.pushByName('VehicleListView', [talentRefId, chosen, equipMode]);
  }

  static selectVehicleAndEquip(talentRefId: number, equipMode?: unknown) {
    const putOn = (uniqueId: number) => {
      if (uniqueId > 0) VehicleProxy.re.requestVehiclePutOnOrTakeOff(talentRefId, uniqueId, true);
    };
    VehicleUtil.showVehicleSelectView(talentRefId, putOn, equipMode);
  }

  /** Opens the screen where the player chooses which talent (staff member) gets the vehicle. */
  static showVehicleChoiceView(vehicle: CmdVehicleInfoVO) {
    ViewMgr.it.pushByName('VehicleChoiceView', [vehicle]);
  }
}

function byKind(type: eAttributeType, force: number, stamina: number) {
  if (type === minAtk || type === maxAtk) return force;
  return type === minHp || type === maxHp ? stamina : 0;
}

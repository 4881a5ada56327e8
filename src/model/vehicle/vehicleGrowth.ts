/** How far a vehicle may grow, what that costs, and which of two is the better one. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import type { CmdVehicleInfoVO } from '../../gen/proto/vehicle_pb';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import { VehicleLevelRefMgr } from './config/VehicleLevelRefMgr';
import { VehicleRefinementConsumeRefMgr } from './config/VehicleRefinementConsumeRefMgr';
import { VehicleRefMgr } from './config/VehicleRefMgr';
import { vehicleRules } from './vehicleRules';

export const getVehiclePower = (itemRefId: number, vehicle?: CmdVehicleInfoVO): number =>
  vehicleRules().power(itemRefId, vehicle);

export const canRefit = (itemRefId: number) => !!VehicleRefinementConsumeRefMgr.it.getVehicleRefById(itemRefId);

/** Of all steps from one level to another; without the second that of the next step. */
export function getEnhanceCost(itemRefId: number, from: number, to = -1): ItemVO[] {
  const costs: ItemVO[] = [];
  const last = to === -1 ? from + 1 : to;
  for (let level = from; level < last; level++) {
    const row = VehicleLevelRefMgr.it.getLvRef(itemRefId, level);
    if (row) ItemUtils.addItem(costs, ItemUtils.design2itemList(row.cost));
  }
  return costs;
}

export const isAluminiumEnough = (itemRefId: number, from: number, to = -1) =>
  ItemUtils.isCostEnough(getEnhanceCost(itemRefId, from, to));

/** By its kind and by the player's level. */
export function getMaxEnhanceLevel(itemRefId: number) {
  const ofKind = VehicleRefMgr.it.getVehicleRefById(itemRefId)?.maxEnhanceLevel ?? 0;
  return Math.min(ofKind, PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxVehicleLevel ?? 0);
}

/** Those that are driven come first, then the better ones. */
export function sortResult(a: CmdVehicleInfoVO, b: CmdVehicleInfoVO): number {
  const isDriven = Number(b.talentRefId > 0) - Number(a.talentRefId > 0);
  if (isDriven) return isDriven;
  const [own, other] = [a, b].map(({ itemRefId }) => VehicleRefMgr.it.getVehicleRefById(itemRefId));
  return (
    (other?.order ?? 0) - (own?.order ?? 0) ||
    (other?.quality ?? 0) - (own?.quality ?? 0) ||
    getVehiclePower(b.itemRefId, b) - getVehiclePower(a.itemRefId, a)
  );
}

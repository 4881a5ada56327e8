/** Helper functions for vehicles (座驾): price and limit of upgrades, power, and order in lists. */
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

/** Returns the price of all upgrades between two levels. Without `to`, returns the price of one upgrade. */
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

/** Returns the highest level that the kind of vehicle and the player's level allow. */
export function getMaxEnhanceLevel(itemRefId: number) {
  const ofKind = VehicleRefMgr.it.getVehicleRefById(itemRefId)?.maxEnhanceLevel ?? 0;
  return Math.min(ofKind, PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxVehicleLevel ?? 0);
}

/**
 * Sorts vehicles: those in use first, then by quality (`order`), number of stars (`quality`) and power, the highest
 * first.
 */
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

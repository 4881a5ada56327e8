/**
 * Sample data with which `npm run shot` draws the screens for vehicles (车马行). Players give vehicles to their talents
 * (staff members).
 */
import { UserLocalStore } from '../../src/model/player/UserLocalStore';
import { TalentProxy } from '../../src/model/talent/TalentProxy';
import { VehicleRefMgr } from '../../src/model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../src/model/vehicle/VehicleProxy';
import { VehicleUtil } from '../../src/model/vehicle/VehicleUtil';

const [FIRST, SECOND] = [900001, 900031];
const BEST = 600401;

const bestOne = () => VehicleProxy.re.getAllVehicle().find(({ itemRefId }) => itemRefId === BEST)!;

/** Gives a vehicle to each of two talents (staff members), and returns the better vehicle. */
function driven() {
  const [best, other] = [bestOne(), VehicleProxy.re.getAllVehicle().at(-1)!];
  best.talentRefId = FIRST;
  other.talentRefId = SECOND;
  TalentProxy.re.updateTalentVehicle(FIRST, best.uniqueId);
  TalentProxy.re.updateTalentVehicle(SECOND, other.uniqueId);
  return best;
}

export const VehicleDetailView = () => [1, VehicleRefMgr.it.getVehicleRefById(BEST), driven()];
export const VehicleDetailView$idle = () => [1, VehicleRefMgr.it.getVehicleRefById(BEST), bestOne()];
export const VehicleDetailView$info = () => [0, VehicleRefMgr.it.getVehicleRefById(600602)];
export const VehicleListView = () => [FIRST, null, true];
export const VehicleListView$driven = () => {
  driven();
  UserLocalStore.setVehicleSelect(true);
  return [FIRST, null];
};
export const VehicleChoiceView = () => {
  driven();
  UserLocalStore.setVehicleChoice2(true);
  return [VehicleProxy.re.getAllIdleVehicle()[0]];
};
export const VehicleSelectTalentView = () => {
  driven();
  return [null];
};
export const VehicleResetConfirmView = () => [VehicleUtil.getEnhanceCost(BEST, 0, 9), '座驾重置后等级清零', null];
export const VehicleGarageView = () => {
  driven();
  return [];
};

/** Refits the best vehicle, and returns it. The player hasn't decided yet whether to keep its new random attributes. */
function refitted() {
  const best = driven();
  const line = (attr: number, value: number, lock = false) => ({ attr, value, lock });
  return Object.assign(best, {
    level: 12,
    refinementVO: [line(3, 12), line(1, 40, true), line(2, 8)],
    refinementTemporaryVO: [line(3, 30), line(1, 40, true), line(2, 3)],
  });
}

const row = () => VehicleRefMgr.it.getVehicleRefById(BEST);

export const VehicleRefitView = () => [row(), refitted()];
export const VehicleRefinementDialog = () => ['洗炼结果大于当前属性，是否替换？', refitted(), null];
export const VehicleEpigraphView = () => [1, row(), refitted()];
export const VehicleEchoView = () => ({ vo: refitted() });
export const VehicleEchoValueView = () => ({ vo: refitted() });
export const VehicleProduceView = () => 'VehicleGarageView';
export const VehicleQuickProduceView = () => [null];

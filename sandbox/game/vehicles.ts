/** Vehicles of players on the server. The data of each talent (staff member) says which vehicle they drive. */
import type { VipLevelRef } from '../../src/core/config/VipLevelRefMgr';
import { VehicleOrder } from '../../src/core/defs/VehicleOrder';
import type { AttrSrcParamRef } from '../../src/model/talent/config/AttrSrcParamRefMgr';
import type { VehicleInscriptionLevelRef } from '../../src/model/vehicle/config/VehicleInscriptionLevelRefMgr';
import type { VehicleInscriptionRef } from '../../src/model/vehicle/config/VehicleInscriptionRefMgr';
import type { VehicleLevelRef } from '../../src/model/vehicle/config/VehicleLevelRefMgr';
import type { VehicleRef } from '../../src/model/vehicle/config/VehicleRefMgr';
import { type Refinement, type VehicleState, VehicleStrength } from '../../src/model/vehicle/VehicleStrength';
import { table } from '../tables';
import { stackOf } from '../tables/support/stacks';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { staffOf } from './talents';

/** A vehicle as the server saves it. */
export interface Vehicle extends VehicleState {
  uniqueId: number;
  refinementVO: Refinement[];
  refinementTemporaryVO: Refinement[];
  inscriptions: { partId: number; refId: number }[];
  /**
   * Items that the player spent on refits. The player gets them back when the vehicle is sold or used up to make
   * another one.
   */
  refitCosts: [refId: number, count: number][];
}

interface Garage {
  /** ID of the newest vehicle. IDs count up from 1. */
  last: number;
  vehicles: Vehicle[];
}

const NO_VEHICLE = 6001;
const FULL = 6012;
/**
 * Vehicles of a new player, one of each quality. The best one needs one more level before it can have refits and
 * inscriptions.
 */
const FIRST: readonly (readonly [itemRefId: number, level: number])[] = [
  [600101, 0],
  [600201, 0],
  [600301, 0],
  [600401, 9],
];

const kinds = new Map(table<VehicleRef>('VehicleRef').map((row) => [row.id, row]));
const levels = new Map(table<VehicleLevelRef>('VehicleLevelRef').map((row) => [`${row.refId}_${row.level}`, row]));
export const inscriptions = new Map(
  table<VehicleInscriptionLevelRef>('VehicleInscriptionLevelRef').map((row) => [row.refId, row]),
);
const echoes = table<VehicleInscriptionRef>('VehicleInscriptionRef');
const echoesOf = new Map([...kinds.keys()].map((id) => [id, echoes.filter(({ vehicleId }) => vehicleId === id)]));
/** Lowest inscription of each part of a vehicle. It is the one that isn't the `nextId` of any other inscription. */
const firstInscriptions = [...inscriptions.values()].filter(
  ({ refId }) => ![...inscriptions.values()].some(({ nextId }) => nextId === refId),
);

export const levelRow = (itemRefId: number, level: number) => levels.get(`${itemRefId}_${level}`);

export const vehicleStrength = new VehicleStrength({
  kind: (id) => kinds.get(id),
  level: levelRow,
  inscription: (id) => inscriptions.get(id),
  echoes: (id) => echoesOf.get(id) ?? [],
  weights: () => table<AttrSrcParamRef>('AttrSrcParamRef'),
});

export function kindOf(itemRefId: number): VehicleRef {
  const kind = kinds.get(itemRefId);
  if (!kind) throw error(NO_VEHICLE);
  return kind;
}

export const garageOf = (server: GameServer, player: Player): Garage =>
  server.stateOf<Garage>(player, 'vehicle', () => {
    const first = player.openId ? FIRST : [];
    const vehicles = first.map(([itemRefId, level], index) => ({ ...newVehicle(itemRefId, index + 1), level }));
    return { last: vehicles.length, vehicles };
  });

export function newVehicle(itemRefId: number, uniqueId: number): Vehicle {
  return {
    uniqueId,
    itemRefId,
    level: 0,
    refinementVO: [],
    refinementTemporaryVO: [],
    refitCosts: [],
    ...uninscribed(itemRefId),
  };
}

/**
 * Returns the inscriptions of a new vehicle: the lowest one for each vehicle part, or none if its quality is below
 * orange.
 */
export const uninscribed = (itemRefId: number) => ({
  inscriptionEffectLevel: 0,
  inscriptions:
    kindOf(itemRefId).order >= VehicleOrder.ORANGE
      ? firstInscriptions.map(({ partId, refId }) => ({ partId, refId }))
      : [],
});

/** Returns a vehicle of the player. Refuses the request if the player doesn't have it. */
export function vehicleOf(server: GameServer, player: Player, uniqueId: number | undefined): Vehicle {
  const vehicle = garageOf(server, player).vehicles.find((own) => own.uniqueId === uniqueId);
  if (!vehicle) throw error(NO_VEHICLE);
  return vehicle;
}

/** Returns the talent who drives a vehicle, if any. */
export const driverOf = (server: GameServer, player: Player, { uniqueId }: Vehicle) =>
  staffOf(server, player).talents.find(({ carUniqueId }) => carUniqueId === uniqueId);

/** Refuses a purchase if it contains more vehicles than the player has room for. */
export function requireRoomFor(server: GameServer, player: Player, goods: string, times: number) {
  const stacks = goods.split(',').map(stackOf);
  const bought = stacks.reduce((sum, [refId, count]) => sum + (kinds.has(refId) ? count * times : 0), 0);
  const capacity = table<VipLevelRef>('VipLevelRef').find(({ refId }) => refId === player.vipLevel)?.vehicleCapacity;
  if (bought && garageOf(server, player).vehicles.length + bought > (capacity ?? 0)) throw error(FULL);
}

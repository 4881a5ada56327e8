/** Server side of vehicles: players make vehicles, upgrade them and give them to talents (staff members). */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { VehicleOrder } from '../../../src/core/defs/VehicleOrder';
import { costsOf, merged } from '../../../src/model/talent/TalentRefund';
import type { VehicleComposeRef } from '../../../src/model/vehicle/config/VehicleComposeRefMgr';
import type { VehicleRefinementConsumeRef } from '../../../src/model/vehicle/config/VehicleRefinementConsumeRefMgr';
import type { VehicleRefinementWeightRef } from '../../../src/model/vehicle/config/VehicleRefinementWeightRefMgr';
import type { VehicleRef } from '../../../src/model/vehicle/config/VehicleRefMgr';
import { drawnRefits } from '../../../src/model/vehicle/refits';
import type { Refinement } from '../../../src/model/vehicle/VehicleStrength';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdVehicleRefinementAttrType } from '../../../src/runtime/net/protocol/enums';
import { constant, table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { talentOf } from '../talents';
import {
  driverOf,
  garageOf,
  inscriptions,
  kindOf,
  levelRow,
  newVehicle,
  uninscribed,
  type Vehicle,
  vehicleOf,
  vehicleStrength,
} from '../vehicles';

declare global {
  interface Deeds {
    /** Highest number of vehicles that the player's talents (staff members) have used at the same time. */
    drive: true;
  }
  // `follow` reports this figure: the summed power of the vehicles that talents are using.
  interface Figures {
    vehicleScore: true;
  }
}

const NO_VEHICLE = 6001;
const LEVEL_CAP = 6002;
const DRIVEN = 6003;
const UNGROWN = 6004;
const NO_RECIPE = 6005;
const NO_MATERIAL = 6006;
const NO_REFIT = 6007;
const LOCKS_FULL = 6008;
const NOTHING_DRAWN = 6009;
const NO_INSCRIPTION = 6010;
const ASLEEP = 6011;

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
/**
 * The attributes that a refit covers. Draws and locks both build their lines from this list, so a
 * vehicle's lines always come in this order.
 */
const LINES = [OPE, ATK, HP];
/**
 * One less than the number of lines, so that each draw has at least one line to change. It is also
 * the highest index into the three costs in `refitCostOf`.
 */
const MOST_LOCKS = 2;

type Stack = [refId: number, count: number];

/**
 * A recipe's id is also the id of the vehicle that it makes: `produce` passes it on to `create`.
 */
const recipes = new Map(table<VehicleComposeRef>('VehicleComposeRef').map((row) => [row.id, row]));
const refitCosts = new Map(
  table<VehicleRefinementConsumeRef>('VehicleRefinementConsumeRef').map((row) => [row.refId, row]),
);
/**
 * Lets `recipeOf` tell vehicles from ordinary items in a recipe, as vehicles are taken from the
 * garage and not from the player's items.
 */
const kindIds = new Set(table<VehicleRef>('VehicleRef').map(({ id }) => id));
const refits = table<VehicleRefinementWeightRef>('VehicleRefinementWeightRef');
const prices = new Map(table<ItemRef>('ItemRef').map(({ refId, price }) => [refId, price]));
const playerLevels = new Map(table<PlayerLevelRef>('PlayerLevelRef').map((row) => [row.level, row]));

// ---- functions for other features

export const goods: Feature['goods'] = {
  // A vehicle received as goods becomes one garage entry per piece, each with its own id, level
  // and refits, because vehicles can't be stacked.
  [eITEM_TYPE.vehicle](server, player, refId, count) {
    create(server, player, refId, count);
    return undefined;
  },
};

/**
 * Returns no bonus at all if the talent's `carUniqueId` matches none of the player's vehicles, as
 * after the vehicle was taken away, when the id is 0.
 */
export const strength: Feature['strength'] = (server, player, { carUniqueId }) => {
  const vehicle = garageOf(server, player).vehicles.find(({ uniqueId }) => uniqueId === carUniqueId);
  return vehicle ? { vehicle: vehicleStrength.lent(vehicle) } : {};
};

/**
 * Works the score out afresh from all vehicles in use, so giving, taking and upgrading need no
 * bookkeeping of their own.
 */
export const follow: Feature['follow'] = (server, player) => {
  const driven = garageOf(server, player).vehicles.filter((vehicle) => driverOf(server, player, vehicle));
  const score = driven.reduce((sum, vehicle) => sum + vehicleStrength.power(vehicle.itemRefId, vehicle), 0);
  server.figure(player, 'vehicleScore', score);
};

export const handlers: Handlers = {
  [CmdCode.VehicleInfoList]: (_, { server, player }) => ({
    vehicleInfo: garageOf(server, player).vehicles.map((vehicle) => record(server, player, vehicle)),
  }),

  [CmdCode.VehiclePutOnOrTakeOff]({ talentRefId, uniqueId, operatorType = false }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.vehicle);
    const talent = talentOf(server, player, talentRefId);
    const vehicle = vehicleOf(server, player, uniqueId);
    const driver = driverOf(server, player, vehicle);
    // `operatorType` is true for giving and false for taking away. A vehicle can be taken only
    // from the talent who uses it.
    if (!operatorType && driver !== talent) throw error(NO_VEHICLE);
    // Runs in both cases. When a vehicle moves from one talent to another, the first must lose it,
    // or two talents would share one vehicle. A vehicle that the new talent had before is replaced
    // and becomes idle.
    if (driver) driver.carUniqueId = 0;
    if (operatorType) {
      talent.carUniqueId = vehicle.uniqueId;
      // Counts a vehicle only if more are in use than ever before. Taking one away and giving it back isn't enough.
      const driven = garageOf(server, player).vehicles.filter((own) => driverOf(server, player, own)).length;
      // One request puts at most one more vehicle into use, so counting one is enough to keep the
      // sum equal to the record. With a record of 3, a fourth vehicle makes it 4.
      if (driven > server.sum(player, 'drive')) server.count(player, 'drive');
    }
    return { talentRefId, uniqueId, operatorType };
  },

  // ---- levels, refits and inscriptions

  [CmdCode.VehicleLevelUp]({ uniqueId, targetLevel = 0 }, call) {
    requireLevelOf(call.player, eFnId.vehicle);
    const vehicle = vehicleOf(call.server, call.player, uniqueId);
    const cap = playerLevels.get(call.player.level)?.maxVehicleLevel ?? 0;
    // The target must be above the present level and within both limits, the one for the player's
    // level and the one for the kind of vehicle. If the player's level has no row, the limit is 0
    // and every target is refused.
    if (targetLevel <= vehicle.level || targetLevel > Math.min(cap, kindOf(vehicle.itemRefId).maxEnhanceLevel))
      throw error(LEVEL_CAP);
    // Covers all the levels in between. Going from 3 to 5 costs the rows of levels 3 and 4, since
    // a row holds the price of leaving its level.
    call.take(levelCosts(vehicle.itemRefId, vehicle.level, targetLevel));
    vehicle.level = targetLevel;
    return { uniqueId, level: targetLevel };
  },

  /**
   * Resets a vehicle's level and inscriptions, and returns the items that the player has spent on them. Keeps the
   * bonuses from refits, because their cost isn't returned.
   */
  [CmdCode.VehicleReset]({ uniqueId }, call) {
    const { server, player } = call;
    const vehicle = vehicleOf(server, player, uniqueId);
    if (driverOf(server, player, vehicle)) throw error(DRIVEN);
    if (!vehicle.level) throw error(UNGROWN);
    // Must come before the reset, because `grownOf` works the refund out from the level and
    // inscriptions that the next line clears.
    const reward = call.give(grownOf(vehicle));
    Object.assign(vehicle, { level: 0 }, uninscribed(vehicle.itemRefId));
    return { vehicleInfo: record(server, player, vehicle), reward };
  },

  /**
   * Refits a vehicle: draws new bonuses for its attributes, as often as the player wants and can pay for. Stops when a
   * draw is at least as good as the present bonuses.
   */
  [CmdCode.VehicleRefinementRandom]({ vehicleEquipmentUniqueId, count = 1 }, call) {
    const vehicle = refittable(call, vehicleEquipmentUniqueId);
    const costs = refitCostOf(vehicle);
    // The scarcest item decides: with 25 of an item that costs 10 per draw, the player can afford
    // 2 draws.
    const affordable = Math.min(...costs.map(([refId, each]) => Math.floor((call.player.items[refId] ?? 0) / each)));
    // Between 1 and 10 draws. The lower bound holds even if the player can't pay, so that
    // `call.take` is asked for the price of one draw and not of none.
    const most = Math.max(1, Math.min(10, count, affordable));
    const temporary: { refinementVO: Refinement[] }[] = [];
    // Draws at least once, then goes on while the last draw is worse in total than the present
    // bonuses. With a present total of 12, draws of 9, 11 and 13 stop at the third.
    do temporary.push({ refinementVO: draw(vehicle) });
    while (
      temporary.length < most &&
      total(temporary[temporary.length - 1].refinementVO) < total(vehicle.refinementVO)
    );
    // Paid after drawing, because only now is the number of draws known. Nothing on the vehicle
    // has changed yet. A player who asked for 10 draws and stopped at 3 pays for 3.
    call.take(costs, temporary.length);
    // Keeps a running sum of what the refits have cost. `spentOn` returns it when the vehicle is
    // sold or used up as material.
    vehicle.refitCosts = merged([
      ...vehicle.refitCosts,
      ...costs.map(([refId, each]): Stack => [refId, each * temporary.length]),
    ]);
    // Only the last draw can be confirmed. The present bonuses stay in force until then, and a
    // further draw replaces this one.
    vehicle.refinementTemporaryVO = temporary[temporary.length - 1].refinementVO;
    return {
      vehicleEquipmentUniqueId,
      refinementVO: vehicle.refinementTemporaryVO,
      count: temporary.length,
      temporary,
    };
  },

  [CmdCode.VehicleRefinementConfirm]({ vehicleEquipmentUniqueId }, call) {
    const vehicle = vehicleOf(call.server, call.player, vehicleEquipmentUniqueId);
    if (!vehicle.refinementTemporaryVO.length) throw error(NOTHING_DRAWN);
    vehicle.refinementVO = drawnRefits(vehicle);
    // Emptied so that the same draw can't be confirmed a second time.
    vehicle.refinementTemporaryVO = [];
    return { vehicleEquipmentUniqueId, refinementVO: vehicle.refinementVO, skillRefIds: [] };
  },

  [CmdCode.VehicleRefinementLock]({ vehicleEquipmentUniqueId, type = 0, lock = false }, call) {
    const vehicle = refittable(call, vehicleEquipmentUniqueId);
    if (!LINES.includes(type)) throw error(NO_REFIT);
    // Leaves out the requested line, so locking a line that is locked already isn't refused as a
    // third lock.
    const others = vehicle.refinementVO.filter((line) => line.lock && line.attr !== type).length;
    if (lock && others >= MOST_LOCKS) throw error(LOCKS_FULL);
    // Rebuilds all three lines and changes the lock of one. A vehicle that was never refitted gets
    // its missing lines here, with the value 0.
    vehicle.refinementVO = LINES.map((attr) => ({
      attr,
      value: resultOf(vehicle, attr),
      lock: attr === type ? lock : isLocked(vehicle, attr),
    }));
    return { vehicleEquipmentUniqueId, refinementVO: vehicle.refinementVO };
  },

  [CmdCode.VehicleInscriptionLevelUp]({ uniqueId, vo }, call) {
    const vehicle = inscribable(call, uniqueId);
    const own = vehicle.inscriptions.find(({ partId }) => partId === vo?.partId);
    const row = own && inscriptions.get(own.refId);
    // The client names the step that it expects. It has to be the direct successor of the present
    // one, so steps can't be skipped, and a repeated request doesn't pay for another step. A last
    // step has no `nextId` and is refused.
    if (!own || !row?.nextId || row.nextId !== vo?.refId) throw error(NO_INSCRIPTION);
    // Charges just the first item of the row's cost. `grownOf` returns the same first item, so a
    // change here needs the same change there.
    call.take(costsOf(row.cost).slice(0, 1));
    own.refId = row.nextId;
    return { uniqueId, vo: own };
  },

  [CmdCode.VehicleInscriptionEffectLevelUp]({ uniqueId }, call) {
    const vehicle = inscribable(call, uniqueId);
    // Takes no items: the level rises by one whenever `canWake` allows it.
    if (!vehicleStrength.canWake(vehicle)) throw error(ASLEEP);
    vehicle.inscriptionEffectLevel++;
    return { uniqueId, inscriptionEffectLevel: vehicle.inscriptionEffectLevel };
  },

  // ---- making and selling vehicles

  [CmdCode.VehicleSale]({ uniqueId: ids = [] }, call) {
    const { server, player } = call;
    // The set drops repeated ids. Otherwise a vehicle named twice would be paid for twice.
    const sold = [...new Set(ids)].map((id) => vehicleOf(server, player, id));
    if (!sold.length) throw error(NO_VEHICLE);
    // One vehicle in use refuses the whole sale, before any of the others is removed.
    if (sold.some((vehicle) => driverOf(server, player, vehicle))) throw error(DRIVEN);
    // A vehicle brings the price of its item plus everything spent on levels, inscriptions and
    // refits. It has to be worked out before the vehicles leave the garage and the reward is
    // given.
    const worth = sold.flatMap((vehicle) => [...costsOf(prices.get(vehicle.itemRefId) ?? ''), ...spentOn(vehicle)]);
    remove(call, sold);
    return { uniqueId: sold.map(({ uniqueId }) => uniqueId), reward: call.give(merged(worth)) };
  },

  [CmdCode.VehicleCompose]({ composeRefId = 0, count = 1 }, call) {
    requireLevelOf(call.player, eFnId.vehicle);
    // The used vehicles are gone afterwards, but `used` still holds their data, from which the
    // refund below is worked out. The new vehicles start afresh.
    const { used, made } = produce(call, composeRefId, count);
    return {
      costUniqueIds: used.map(({ uniqueId }) => uniqueId),
      vehicleInfo: made.map((vehicle) => record(call.server, call.player, vehicle)),
      rewards: call.give(merged(used.flatMap(spentOn))),
    };
  },

  /**
   * Makes as many vehicles as possible from each recipe. The lowest kind is made first, because higher kinds need it as
   * material.
   */
  [CmdCode.VehicleQuickCompose]({ composeRefId: ids = [] }, call) {
    requireLevelOf(call.player, eFnId.vehicle);
    // `flatMap` runs the recipes in order, and each one looks at the garage again. Vehicles made
    // by a lower recipe can therefore be material for the next.
    const steps = [...new Set(ids)]
      .sort((a, b) => a - b)
      .flatMap((id) => {
        const { kind, each } = recipeOf(id);
        // As many as the idle vehicles allow: 7 of them at 3 each give 2, and one is left over. A
        // recipe that can't be made even once is skipped without an error.
        const times = Math.floor(idleOf(call, kind).length / each);
        return times ? [produce(call, id, times)] : [];
      });
    if (!steps.length) throw error(NO_MATERIAL);
    const used = steps.flatMap((step) => step.used);
    const costUniqueIds = used.map(({ uniqueId }) => uniqueId);
    // Leaves out vehicles that one step made and a later step used up. The client gets only those
    // that still exist, although `costUniqueIds` names the used ones too.
    const lasting = steps.flatMap((step) => step.made).filter(({ uniqueId }) => !costUniqueIds.includes(uniqueId));
    return {
      costUniqueIds,
      vehicleInfo: lasting.map((vehicle) => record(call.server, call.player, vehicle)),
      rewards: call.give(merged(used.flatMap(spentOn))),
    };
  },
};

/**
 * The form in which the client sees a vehicle. It leaves out `refitCosts`, which is only kept for
 * refunds, and adds the talent who uses the vehicle, or 0 if there is none.
 */
function record(server: GameServer, player: Player, { refitCosts: _, ...vehicle }: Vehicle) {
  const talentRefId = driverOf(server, player, vehicle as Vehicle)?.talentRefId ?? 0;
  return { ...vehicle, talentRefId };
}

function create(server: GameServer, player: Player, itemRefId: number, count: number): Vehicle[] {
  const garage = garageOf(server, player);
  // `last` only goes up, and `remove` doesn't lower it, so the id of a vehicle that is gone isn't
  // given to a new one.
  const made = Array.from({ length: count }, () => newVehicle(itemRefId, ++garage.last));
  garage.vehicles.push(...made);
  server.tell(player, CmdCode.VehicleCreateBc, { vehicleInfo: made.map((vehicle) => record(server, player, vehicle)) });
  return made;
}

function remove({ server, player }: Call, gone: readonly Vehicle[]) {
  const garage = garageOf(server, player);
  // Compares the objects themselves, so `gone` must hold entries of this garage and not copies.
  // The list is replaced, not changed in place: read it from the garage again after a call.
  garage.vehicles = garage.vehicles.filter((vehicle) => !gone.includes(vehicle));
}

// ---- items spent on a vehicle

const levelCosts = (itemRefId: number, from: number, to: number): Stack[] =>
  merged(
    Array.from({ length: to - from }, (_, index) => costsOf(levelRow(itemRefId, from + index)?.cost ?? '')).flat(),
  );

/** Returns what the player has spent on the vehicle's levels and inscriptions. */
function grownOf({ itemRefId, level, inscriptions: own }: Vehicle): Stack[] {
  const rows = [...inscriptions.values()];
  // The steps taken aren't stored, so they are inferred: all rows of the same part with a lower
  // `refId` count as paid. With rows 101 to 104 and the present step 103, the refund covers 101
  // and 102. This needs ids that rise with each step.
  const inscribed = own.flatMap(({ partId, refId }) =>
    rows.filter((row) => row.partId === partId && row.refId < refId).flatMap((row) => costsOf(row.cost).slice(0, 1)),
  );
  return merged([...levelCosts(itemRefId, 0, level), ...(inscribed as Stack[])]);
}

/**
 * Unlike a reset, which returns `grownOf` alone, this includes the refits, because the vehicle and
 * its bonuses are given up.
 */
const spentOn = (vehicle: Vehicle): Stack[] => [...grownOf(vehicle), ...vehicle.refitCosts];

// ---- refits and inscriptions

function refittable({ server, player }: Call, uniqueId: number | undefined) {
  const vehicle = vehicleOf(server, player, uniqueId);
  // A vehicle needs a row in the cost table as well as a minimum level. `refitCostOf` relies on
  // the first check when it casts the row.
  if (!refitCosts.has(vehicle.itemRefId) || vehicle.level < constant('VEHICLE_TURNING_LEVEL_LIMIT'))
    throw error(NO_REFIT);
  return vehicle;
}

function refitCostOf({ itemRefId, refinementVO }: Vehicle): readonly (readonly [number, number])[] {
  const row = refitCosts.get(itemRefId) as VehicleRefinementConsumeRef;
  const locked = refinementVO.filter(({ lock }) => lock).length;
  // Each locked line moves the price to the next column: `cost` without locks, `cost1` with one
  // and `cost2` with two.
  return costsOf([row.cost, row.cost1, row.cost2][Math.min(MOST_LOCKS, locked)]);
}

const lineOf = ({ refinementVO }: Vehicle, attr: number) => refinementVO.find((line) => line.attr === attr);
/**
 * A line that doesn't exist yet counts as 0, and in the same way as not locked, so vehicles
 * without refits need no special case.
 */
const resultOf = (vehicle: Vehicle, attr: number) => lineOf(vehicle, attr)?.value ?? 0;
const isLocked = (vehicle: Vehicle, attr: number) => lineOf(vehicle, attr)?.lock ?? false;
const total = (lines: readonly Refinement[]) => lines.reduce((sum, { value }) => sum + value, 0);

const draw = (vehicle: Vehicle): Refinement[] =>
  LINES.map((attr) => {
    const lock = isLocked(vehicle, attr);
    // Locked lines keep their value and their lock; the others get a new value that doesn't depend
    // on the old one.
    return { attr, value: lock ? resultOf(vehicle, attr) : drawValue(), lock };
  });

function drawValue() {
  // Picks a row by weight: a random point in the sum of all weights is reduced row by row until it
  // drops below 0. With weights 5, 3 and 2 and a point of 6, the first row leaves 1 and the second
  // gives -2, so the second is chosen.
  let rest = Math.random() * refits.reduce((sum, { weight }) => sum + weight, 0);
  const row = refits.find(({ weight }) => {
    rest -= weight;
    return rest < 0;
  });
  // The row's `refId` is itself the value of the bonus. The first row is a fallback in case
  // rounding keeps `rest` from dropping below 0.
  return (row ?? refits[0]).refId;
}

function inscribable({ server, player }: Call, uniqueId: number | undefined) {
  requireLevelOf(player, eFnId.vehicleEpigraph);
  const vehicle = vehicleOf(server, player, uniqueId);
  const isFine = kindOf(vehicle.itemRefId).order >= VehicleOrder.ORANGE;
  // Inscriptions need a vehicle of at least orange order that has also reached a minimum level.
  if (!isFine || vehicle.level < constant('VEHICLE_INSCRIPTION_LEVEL_LIMIT')) throw error(NO_INSCRIPTION);
  return vehicle;
}

// ---- making vehicles

/** Returns the materials of a recipe: a kind of vehicle (`kind`), how many of them (`each`), and other items. */
function recipeOf(composeRefId: number) {
  const recipe = recipes.get(composeRefId);
  if (!recipe) throw error(NO_RECIPE);
  const parts = costsOf(recipe.consumeGoods);
  const isVehicle = ([refId]: readonly [number, number]) => kindIds.has(refId);
  // If no part is a vehicle, `kind` becomes 0 and `each` 1, which keeps the division in the quick
  // compose from dividing by 0.
  const [kind, each] = parts.find(isVehicle) ?? [0, 1];
  return { kind, each, others: parts.filter((part) => !isVehicle(part)) };
}

/**
 * Returns the player's vehicles of one kind, except for those that a talent uses. Sorted by level and then by the
 * bonuses from refits, the lowest first.
 */
const idleOf = ({ server, player }: Call, itemRefId: number) =>
  garageOf(server, player)
    .vehicles.filter((vehicle) => vehicle.itemRefId === itemRefId && !driverOf(server, player, vehicle))
    .sort((a, b) => a.level - b.level || total(a.refinementVO) - total(b.refinementVO));

/**
 * Both ways of composing end here. It checks the number of vehicles first, then takes the other
 * items, and only then changes the garage, so a shortage of vehicles costs nothing.
 */
function produce(call: Call, composeRefId: number, times: number) {
  const { kind, each, others } = recipeOf(composeRefId);
  // `idleOf` sorts the weakest first, so the best vehicles are spared. Making 2 at 3 each uses up
  // the 6 lowest.
  const used = idleOf(call, kind).slice(0, each * times);
  if (used.length < each * times) throw error(NO_MATERIAL);
  call.take(others, times);
  remove(call, used);
  const made = create(call.server, call.player, composeRefId, times);
  call.server.count(call.player, 'compose', times);
  return { used, made };
}

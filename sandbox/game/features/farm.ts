/**
 * Server side of the farm (农场): players plant trees, which also grow while the players are offline, and harvest wood.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { FarmFoodRef } from '../../../src/model/farm/FarmFoodRefMgr';
import type { FarmSeedRef } from '../../../src/model/farm/FarmSeedRefMgr';
import type { FarmUnlockRef } from '../../../src/model/farm/FarmUnlockRefMgr';
import { nextPlot } from '../../../src/model/farm/plotRules';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED, NOBODY } from '../refusals';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Number of trees that the player has planted. */
    plant: true;
    /** Number of trees that the player has harvested. */
    harvest: true;
  }
}

const LOCKED = 4311;
const TAKEN = 4312;
const NO_SEED = 4313;
const NOTHING_RIPE = 4314;
const NOTHING_GROWS = 4315;
const NOT_NEXT = 4316;

/**
 * How early a tree can be harvested. The client shows a tree as ripe one second early, or two seconds early after
 * fertiliser was used.
 */
const EARLY = 2 * Second;

const plots = table<FarmUnlockRef>('FarmUnlockRef');
const seeds = new Map(table<FarmSeedRef>('FarmSeedRef').map((row) => [row.refId, row]));
const foods = new Map(table<FarmFoodRef>('FarmFoodRef').map((row) => [row.refId, row]));

export const startItems: Feature['startItems'] = { 205101: 2 };

interface Land {
  seedRefId: number;
  harvestTime: number;
}
/** Plots of land on a player's farm, by number, each with its tree. Plots that aren't unlocked are missing. */
type Farm = Record<number, Land>;

const empty = (): Land => ({ seedRefId: 0, harvestTime: 0 });

function farmOf(server: GameServer, player: Player) {
  return server.stateOf<Farm>(player, 'farm', () =>
    Object.fromEntries(
      plots.filter(({ level, vip, cost }) => !level && !vip && !cost).map(({ refId }) => [refId, empty()]),
    ),
  );
}

const record = (farm: Farm, index: number) => ({
  index,
  seedRefId: farm[index].seedRefId,
  harvestTime: BigInt(farm[index].harvestTime),
});
const numbersOf = (farm: Farm) => Object.keys(farm).map(Number);

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.farm)) throw error(CLOSED);
  return farmOf(server, player);
}

function landOf(call: Call, index: number) {
  const farm = opened(call);
  if (!farm[index]) throw error(LOCKED);
  return { farm, land: farm[index] };
}

export const handlers: Handlers = {
  /** Returns the farm of the player with this ID or, if there is no ID, the player's own farm. */
  [CmdCode.FarmInfo]({ playerId = 0 }, { server, player }) {
    const owner = playerId ? server.world.byId(playerId) : player;
    if (!owner) throw error(NOBODY);
    if (!isOpen(server, owner, eFnId.farm)) return { playerId: owner.playerId };
    const farm = farmOf(server, owner);
    return { playerId: owner.playerId, farmland: numbersOf(farm).map((index) => record(farm, index)) };
  },

  [CmdCode.FarmPlantTree]({ index = 0, seedRefId = 0 }, call) {
    const { farm, land } = landOf(call, index);
    const seed = seeds.get(seedRefId);
    if (!seed) throw error(NO_SEED);
    if (land.seedRefId) throw error(TAKEN);
    call.take([[seedRefId, 1]]);
    farm[index] = { seedRefId, harvestTime: call.now + seed.time * Second };
    call.server.count(call.player, 'plant');
    return { farmland: record(farm, index) };
  },

  [CmdCode.FarmHarvest]({ quick = false, index = 0 }, call) {
    const farm = opened(call);
    if (quick && !isOpen(call.server, call.player, eFnId.FarmAuto)) throw error(CLOSED);
    const isRipe = (one: number) => farm[one]?.seedRefId > 0 && farm[one].harvestTime - EARLY <= call.now;
    const ripe = (quick ? numbersOf(farm) : [index]).filter(isRipe);
    if (!ripe.length) throw error(NOTHING_RIPE);
    const reward = call.give(ripe.map((one) => seeds.get(farm[one].seedRefId)?.reward).join());
    for (const one of ripe) farm[one] = empty();
    call.server.count(call.player, 'harvest', ripe.length);
    return { farmland: ripe.map((one) => record(farm, one)), reward };
  },

  [CmdCode.FarmUseFood]({ index = 0, foodRefId = 0 }, call) {
    const { farm, land } = landOf(call, index);
    const food = foods.get(foodRefId);
    if (!food || !land.seedRefId || land.harvestTime <= call.now) throw error(NOTHING_GROWS);
    call.take([[foodRefId, 1]]);
    land.harvestTime = Math.max(call.now, land.harvestTime - food.time * Second);
    return { farmland: record(farm, index) };
  },

  [CmdCode.FarmUnlockIndex]({ index = 0 }, call) {
    const farm = opened(call);
    if (!index || nextPlot(plots, call.player, (one) => one in farm) !== index) throw error(NOT_NEXT);
    call.take(plots.find(({ refId }) => refId === index)?.cost ?? '');
    farm[index] = empty();
    return { farmland: record(farm, index) };
  },
};

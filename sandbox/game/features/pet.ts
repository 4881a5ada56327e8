/** Server side of pets (灵宠): players raise them, give them to talents (staff members), and collect them. */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { eAttributeType } from '../../../src/core/defs/eAttributeType';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import type { PetBookRef } from '../../../src/model/pet/config/PetBookRefMgr';
import type { PetSoulRef } from '../../../src/model/pet/config/PetSoulRefMgr';
import { capOf, petsOf as petsOfSet } from '../../../src/model/pet/PetStrength';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { costsOf, merged } from '../../../src/model/talent/TalentRefund';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { requireLevelOf } from '../gates';
import {
  isIdle,
  isPetKind,
  lentByPet,
  newPet,
  type Pet,
  petKindOf,
  petLevelRow,
  petOf,
  petOwnerOf,
  petRecord,
  petStarRow,
  petStrength,
  petsOf,
  untouched,
} from '../pets';
import { NOT_ENOUGH } from '../refusals';
import { staffOf, talentOf, strength as talentStrength } from '../talents';

declare global {
  interface Figures {
    petPower: true;
  }
}

// Error codes. The data table `ResultCodeRef` has their texts.
const LEVEL_CAP = 7022;
const WORN = 7023;
const UNGROWN = 7024;
const GROWN = 7025;
const LOW_LEVEL = 7026;
const TOP_STAGE = 7027;
const TOP_STAR = 7028;
const INCOMPLETE = 7029;
const TAKEN = 7030;
const NEVER_HAD = 7031;
const KEPT = 7032;

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;
/** Attack and health are ranges from a minimum to a maximum. Injections, which strengthen a pet, raise both ends. */
const upperEnds: Partial<Record<number, number>> = { [minAtk]: maxAtk, [minHp]: maxHp };
/**
 * How many injections (doses that strengthen a pet) an attribute needs to reach the limit of the pet's current stage.
 */
const TO_FILL = 4;
/** Maximum number of injections (doses that strengthen a pet) in one request. */
const MOST_AT_ONCE = 10;

type Stack = [refId: number, count: number];

const stages = new Map(table<PetSoulRef>('PetSoulRef').map((row) => [`${row.refId}_${row.level}`, row]));
const sets = new Map(table<PetBookRef>('PetBookRef').map((row) => [row.refId, row]));
const prices = new Map(table<ItemRef>('ItemRef').map(({ refId, price }) => [refId, price]));

// ---- functions for other features

export const goods: Feature['goods'] = {
  [eITEM_TYPE.pet](server, player, refId, count) {
    const all = petsOf(server, player);
    const born = Array.from({ length: count }, () => newPet(refId, ++all.last));
    all.pets.push(...born);
    if (!all.known.includes(refId)) all.known.push(refId);
    server.tell(player, CmdCode.PetCreateBc, { petInfo: born.map((pet) => petRecord(server, player, pet)) });
    return undefined;
  },
};

/**
 * Adds the attributes that a talent (staff member) gets from their own pet, and those that all talents get from
 * completed sets in the pet handbook.
 */
export const strength: Feature['strength'] = (server, player, { talentRefId, petUniqueId }) => {
  const own = lentByPet(server, player, talentRefId, petUniqueId);
  const book = petsOf(server, player).sets.map((id) => FightAttributionVO.parseByArr(sets.get(id)?.effect));
  return { pet: FightAttributionVO.sum([own, ...book]) };
};

export const follow: Feature['follow'] = (server, player) => {
  // Goes through the talents (staff members) instead of the pets, because only few pets belong to a talent.
  const owners = staffOf(server, player).talents.filter(({ petUniqueId }) => petUniqueId);
  const powers = owners.map((owner) => {
    const lent = lentByPet(server, player, owner.talentRefId, owner.petUniqueId);
    if (!lent) return 0;
    const base = [talentStrength.table(owner), talentStrength.level(owner), talentStrength.star(owner)];
    const values: number[] = [];
    for (const type of [minAtk, maxAtk, minHp, maxHp])
      values[type] = base.reduce((sum, set) => sum + set.getFightAttrValue(type), 0);
    return petStrength.power(lent, values);
  });
  server.figure(player, 'petPower', Math.floor(powers.reduce((sum, power) => sum + power, 0)));
};

export const handlers: Handlers = {
  [CmdCode.PetInfo](_, { server, player }) {
    const { pets, known, gifts, sets } = petsOf(server, player);
    return {
      petInfo: pets.map((pet) => petRecord(server, player, pet)),
      allPetIds: known,
      takenGiftPetIds: gifts,
      activedBookIds: sets,
    };
  },

  [CmdCode.PetPutOnOrTakeOff]({ talentRefId, uniqueId, operatorType = false }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.pet);
    const talent = talentOf(server, player, talentRefId);
    const pet = petOf(server, player, uniqueId);
    const owner = petOwnerOf(server, player, pet);
    if (!operatorType && owner !== talent) throw error(NEVER_HAD);
    if (owner) owner.petUniqueId = 0;
    if (operatorType) talent.petUniqueId = pet.uniqueId;
    return { talentRefId, uniqueId, operatorType };
  },

  // ---- upgrading, resetting and selling pets

  [CmdCode.PetLevelUp]({ uniqueId, targetLevel = 0 }, call) {
    requireLevelOf(call.player, eFnId.pet);
    const pet = petOf(call.server, call.player, uniqueId);
    if (targetLevel <= pet.level || !petLevelRow(pet.itemRefId, targetLevel)) throw error(LEVEL_CAP);
    call.take(levelCosts(pet.itemRefId, pet.level, targetLevel));
    pet.level = targetLevel;
    return { uniqueId, level: targetLevel };
  },

  /**
   * Injections strengthen a pet. Gives it as many as the player wants and can pay for. If all attributes have reached
   * the limit of the current stage, starts the next stage instead.
   */
  [CmdCode.PetInject]({ uniqueId, count = 1 }, call) {
    requireLevelOf(call.player, eFnId.pet);
    const pet = petOf(call.server, call.player, uniqueId);
    if (isFull(pet)) advance(call, pet);
    else inject(call, pet, Math.min(MOST_AT_ONCE, count));
    return { uniqueId, injectionInfo: petRecord(call.server, call.player, pet).injectionInfo };
  },

  /**
   * Adds a star to a pet. This uses up other pets of the same kind. They must not be upgraded or belong to a talent
   * (staff member).
   */
  [CmdCode.PetBreak]({ uniqueId }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.pet);
    const pet = petOf(server, player, uniqueId);
    const costs = costsOf(petStarRow(pet.itemRefId, pet.breakLevel)?.cost ?? '');
    if (!petStarRow(pet.itemRefId, pet.breakLevel + 1) || !costs.length) throw error(TOP_STAR);
    const all = petsOf(server, player);
    const isPet = ([refId]: readonly [number, number]) => isPetKind(refId);
    const taken = costs.filter(isPet).flatMap(([refId, need]) => {
      const copies = all.pets.filter((own) => own !== pet && own.itemRefId === refId && isIdle(server, player, own));
      if (copies.length < need) throw error(NOT_ENOUGH, '材料不足');
      return copies.slice(0, need);
    });
    call.take(costs.filter((cost) => !isPet(cost)));
    all.pets = all.pets.filter((own) => !taken.includes(own));
    pet.breakLevel++;
    return { uniqueId, breakLevel: pet.breakLevel, deletePets: taken.map((own) => own.uniqueId) };
  },

  /**
   * Resets a pet. The player gets back everything that was spent on it, including pets of the same kind that were used
   * up for its stars.
   */
  [CmdCode.PetReset]({ uniqueId }, call) {
    const { server, player } = call;
    const pet = petOf(server, player, uniqueId);
    if (petOwnerOf(server, player, pet)) throw error(WORN);
    if (isIdle(server, player, pet)) throw error(UNGROWN);
    const stars = Array.from({ length: pet.breakLevel }, (_, star) =>
      costsOf(petStarRow(pet.itemRefId, star)?.cost ?? ''),
    );
    const back = merged([...pet.injected, ...stars.flat(), ...levelCosts(pet.itemRefId, 0, pet.level)]);
    Object.assign(pet, untouched());
    return { reward: call.give(back), petInfo: petRecord(server, player, pet) };
  },

  [CmdCode.PetSale]({ uniqueId: ids = [] }, call) {
    const { server, player } = call;
    const sold = [...new Set(ids)].map((id) => petOf(server, player, id));
    if (!sold.length || sold.some((pet) => !isIdle(server, player, pet))) throw error(GROWN);
    if (sold.some(({ itemRefId }) => !prices.get(itemRefId))) throw error(KEPT);
    const all = petsOf(server, player);
    all.pets = all.pets.filter((pet) => !sold.includes(pet));
    const worth = merged(sold.flatMap(({ itemRefId }) => costsOf(prices.get(itemRefId) ?? '')));
    return { uniqueId: sold.map((pet) => pet.uniqueId), reward: call.give(worth) };
  },

  // ---- pet handbook

  [CmdCode.PetActive]({ refId = 0 }, call) {
    requireLevelOf(call.player, eFnId.pet);
    const own = petsOf(call.server, call.player);
    const set = sets.get(refId);
    if (!set || !petsOfSet(set).every((id) => own.known.includes(id))) throw error(INCOMPLETE);
    if (own.sets.includes(refId)) throw error(TAKEN);
    own.sets.push(refId);
    return { refId };
  },

  [CmdCode.PetGift]({ refId = 0 }, call) {
    requireLevelOf(call.player, eFnId.pet);
    const own = petsOf(call.server, call.player);
    if (!own.known.includes(refId)) throw error(NEVER_HAD);
    if (own.gifts.includes(refId)) throw error(TAKEN);
    own.gifts.push(refId);
    return { refId, reward: call.give(petKindOf(refId).activeReward) };
  },
};

const levelCosts = (itemRefId: number, from: number, to: number): Stack[] =>
  merged(
    Array.from({ length: to - from }, (_, index) => costsOf(petLevelRow(itemRefId, from + index)?.cost ?? '')).flat(),
  );

// ---- injections, which raise a pet's attributes

const stageOf = ({ itemRefId, injectionInfo }: Pet, more = 0) =>
  stages.get(`${itemRefId}_${injectionInfo.level + more}`);

const valueOfAttr = ({ injectionInfo }: Pet, type: number) =>
  injectionInfo.attrs.find((attr) => attr.type === type)?.value ?? 0;

/** Returns the attributes that haven't reached the limit of the pet's current stage. */
function open(pet: Pet): number[] {
  const row = stageOf(pet);
  const types = petKindOf(pet.itemRefId).attrId.split(',').map(Number);
  return types.filter((type) => {
    const cap = capOf[type];
    return row && cap && valueOfAttr(pet, type) < row[cap];
  });
}

const isFull = (pet: Pet) => !open(pet).length;

function pay(call: Call, pet: Pet, cost: string) {
  call.take(cost);
  pet.injected = merged([...pet.injected, ...costsOf(cost)]);
}

function advance(call: Call, pet: Pet) {
  const row = stageOf(pet);
  if (!row || !stageOf(pet, 1)) throw error(TOP_STAGE);
  if (pet.level < row.needLevel) throw error(LOW_LEVEL);
  pay(call, pet, row.costNext);
  pet.injectionInfo.level++;
}

function inject(call: Call, pet: Pet, count: number) {
  const { cost } = stageOf(pet) as PetSoulRef;
  const affordable = costsOf(cost).map(([refId, each]) => Math.floor((call.player.items[refId] ?? 0) / each));
  const times = Math.max(1, Math.min(count, ...affordable));
  for (let time = 0; time < times && !isFull(pet); time++) {
    pay(call, pet, cost);
    const types = open(pet);
    raise(pet, types[Math.floor(Math.random() * types.length)]);
  }
}

function raise(pet: Pet, type: number) {
  const cap = (stageOf(pet) as PetSoulRef)[capOf[type] ?? 'maxAtk'];
  const ofStage = cap / (pet.injectionInfo.level + 1);
  const value = Math.min(cap, valueOfAttr(pet, type) + Math.ceil(ofStage / TO_FILL));
  for (const raised of [type, upperEnds[type] ?? type]) {
    const attr = pet.injectionInfo.attrs.find((own) => own.type === raised);
    if (attr) attr.value = value;
    else pet.injectionInfo.attrs.push({ type: raised, value });
  }
}

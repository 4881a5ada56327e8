/** Pets of players. Players can give a pet to a talent (staff member); the talent's data contains the id of the pet. */
import type { PetLevelRef } from '../../src/model/pet/config/PetLevelRefMgr';
import type { PetRef } from '../../src/model/pet/config/PetRefMgr';
import type { PetSkillRef } from '../../src/model/pet/config/PetSkillRefMgr';
import type { PetStarRef } from '../../src/model/pet/config/PetStarRefMgr';
import { type PetState, PetStrength } from '../../src/model/pet/PetStrength';
import type { AttrSrcParamRef } from '../../src/model/talent/config/AttrSrcParamRefMgr';
import { table } from '../tables';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { itemRecord } from './goods';
import type { Player } from './Player';
import { rowOf, staffOf } from './talents';

/** A pet as the server stores it. */
export interface Pet extends PetState {
  uniqueId: number;
  injectionInfo: { level: number; attrs: { type: number; value: number }[] };
  /** Items that the player has spent on injections, which strengthen the pet. */
  injected: [refId: number, count: number][];
}

interface Pets {
  /** The last id that was given to a pet. */
  last: number;
  pets: Pet[];
  /** Kinds of pets that the player has ever had. */
  known: number[];
  /** Kinds of pets for which the player has claimed the reward in the handbook. */
  gifts: number[];
  /** Sets of pets that the player has activated in the handbook. */
  sets: number[];
}

const NO_PET = 7021;
/** Pets of a new player. One kind occurs several times, because players use up copies of a pet to improve it. */
const FIRST = [610101, 610201, 610201, 610201, 610301, 610401];

const kinds = new Map(table<PetRef>('PetRef').map((row) => [row.refId, row]));
const levels = new Map(table<PetLevelRef>('PetLevelRef').map((row) => [`${row.refId}_${row.level}`, row]));
const stars = new Map(table<PetStarRef>('PetStarRef').map((row) => [`${row.refId}_${row.star}`, row]));
const skills = new Map(table<PetSkillRef>('PetSkillRef').map((row) => [row.refId, row]));

export const petLevelRow = (itemRefId: number, level: number) => levels.get(`${itemRefId}_${level}`);
export const petStarRow = (itemRefId: number, star: number) => stars.get(`${itemRefId}_${star}`);

export const petStrength = new PetStrength({
  level: petLevelRow,
  star: petStarRow,
  skill: (id) => skills.get(id),
  weights: () => table<AttrSrcParamRef>('AttrSrcParamRef'),
});

export const isPetKind = (itemRefId: number) => kinds.has(itemRefId);

export function petKindOf(itemRefId: number): PetRef {
  const kind = kinds.get(itemRefId);
  if (!kind) throw error(NO_PET);
  return kind;
}

export const petsOf = (server: GameServer, player: Player): Pets =>
  server.stateOf<Pets>(player, 'pet', () => {
    const first = player.openId ? FIRST : [];
    const pets = first.map((itemRefId, index) => newPet(itemRefId, index + 1));
    return { last: pets.length, pets, known: [...new Set(first)], gifts: [], sets: [] };
  });

export const newPet = (itemRefId: number, uniqueId: number): Pet => ({ uniqueId, itemRefId, ...untouched() });

/** Values of a pet on which nothing has been spent. */
export const untouched = (): Pick<Pet, 'level' | 'breakLevel' | 'injectionInfo' | 'injected'> => ({
  level: 0,
  breakLevel: 0,
  injectionInfo: { level: 0, attrs: [] },
  injected: [],
});

/** Returns the player's pet. Refuses the request if they don't have it. */
export function petOf(server: GameServer, player: Player, uniqueId: number | undefined): Pet {
  const pet = petsOf(server, player).pets.find((own) => own.uniqueId === uniqueId);
  if (!pet) throw error(NO_PET);
  return pet;
}

export const petOwnerOf = (server: GameServer, player: Player, { uniqueId }: Pick<Pet, 'uniqueId'>) =>
  staffOf(server, player).talents.find(({ petUniqueId }) => petUniqueId === uniqueId);

/**
 * Returns true if nothing was spent on the pet and no talent has it. Only such pets can be sold, or used up to improve
 * another pet.
 */
export const isIdle = (server: GameServer, player: Player, pet: Pet) =>
  !pet.level && !pet.breakLevel && !pet.injected.length && !petOwnerOf(server, player, pet);

export function petRecord(server: GameServer, player: Player, pet: Pet) {
  const { injected, injectionInfo, ...rest } = pet;
  const cost = injected.map(([refId, count]) => itemRecord(refId, count));
  const talentRefId = petOwnerOf(server, player, pet)?.talentRefId ?? 0;
  return { ...rest, injectionInfo: { ...injectionInfo, cost }, talentRefId };
}

/** Returns how much a pet strengthens the talent who has it. The pet's skill counts only if it suits this talent. */
export function lentByPet(server: GameServer, player: Player, talentRefId: number, uniqueId: number) {
  const pet = uniqueId ? petsOf(server, player).pets.find((own) => own.uniqueId === uniqueId) : undefined;
  if (!pet) return null;
  return petStrength.lent(pet.itemRefId, pet, { talentRefId, country: rowOf(talentRefId).country });
}

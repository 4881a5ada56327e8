/** Players' pets on the server. Who has one along stands in the talents' records. */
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

/** A pet as it is kept. */
export interface Pet extends PetState {
  uniqueId: number;
  injectionInfo: { level: number; attrs: { type: number; value: number }[] };
  /** What injections have taken. */
  injected: [refId: number, count: number][];
}

interface Pets {
  /** The last id that was given. */
  last: number;
  pets: Pet[];
  /** The kinds that she has ever had, those whose gift she took, and the sets that are active. */
  known: number[];
  gifts: number[];
  sets: number[];
}

const NO_PET = 7021;
/** A newcomer's: one of them twice more, so that it can break through. */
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

/** What a pet has before anything was spent on it. */
export const untouched = (): Pick<Pet, 'level' | 'breakLevel' | 'injectionInfo' | 'injected'> => ({
  level: 0,
  breakLevel: 0,
  injectionInfo: { level: 0, attrs: [] },
  injected: [],
});

/** Refuses a request for one that she doesn't have. */
export function petOf(server: GameServer, player: Player, uniqueId: number | undefined): Pet {
  const pet = petsOf(server, player).pets.find((own) => own.uniqueId === uniqueId);
  if (!pet) throw error(NO_PET);
  return pet;
}

export const petOwnerOf = (server: GameServer, player: Player, { uniqueId }: Pick<Pet, 'uniqueId'>) =>
  staffOf(server, player).talents.find(({ petUniqueId }) => petUniqueId === uniqueId);

/** Untouched, and nobody has it along: only those count as copies. */
export const isIdle = (server: GameServer, player: Player, pet: Pet) =>
  !pet.level && !pet.breakLevel && !pet.injected.length && !petOwnerOf(server, player, pet);

export function petRecord(server: GameServer, player: Player, pet: Pet) {
  const { injected, injectionInfo, ...rest } = pet;
  const cost = injected.map(([refId, count]) => itemRecord(refId, count));
  const talentRefId = petOwnerOf(server, player, pet)?.talentRefId ?? 0;
  return { ...rest, injectionInfo: { ...injectionInfo, cost }, talentRefId };
}

/** What a talent's pet lends, with its skill if that is in force. */
export function lentByPet(server: GameServer, player: Player, talentRefId: number, uniqueId: number) {
  const pet = uniqueId ? petsOf(server, player).pets.find((own) => own.uniqueId === uniqueId) : undefined;
  if (!pet) return null;
  return petStrength.lent(pet.itemRefId, pet, { talentRefId, country: rowOf(talentRefId).country });
}

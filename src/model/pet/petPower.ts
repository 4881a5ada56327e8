/** Calculates the attributes and the power of the player's pets (灵宠), and sorts pets. */
import type { CmdPetInfoVO } from '../../gen/proto/pet_pb';
import type { FightAttributionVO } from '../talent/FightAttributionVO';
import { TalentProxy } from '../talent/TalentProxy';
import { TalentUtil } from '../talent/TalentUtil';
import type { Owner } from './PetStrength';
import { petRules } from './petRules';

export type Pet = CmdPetInfoVO;

/** Returns the talent (staff member) who has the pet, or null if nobody has it. */
export function ownerOf(pet?: Pet | null): Owner | null {
  const talent = pet?.talentRefId ? TalentProxy.re.getTalentInfoVO(pet.talentRefId) : undefined;
  return talent ? { talentRefId: talent.talentRefId, country: talent.ref.country } : null;
}

/**
 * Returns the attributes that a pet adds to the talent (staff member) who has it. If `pet` is missing, uses a new pet
 * of this kind.
 */
export const getPetAttribution = (itemRefId: number, pet?: Pet | null): FightAttributionVO =>
  petRules().lent(itemRefId, pet, ownerOf(pet));

/** Returns the power of a pet. It isn't rounded. */
export function getPetPower(itemRefId: number, pet?: Pet | null): number {
  const base = pet?.talentRefId ? TalentUtil.getTalentBaseTotal(pet.talentRefId) : [];
  return petRules().power(getPetAttribution(itemRefId, pet), base);
}

/** Compares two pets for sorting. Pets that belong to a talent (staff member) come first, then stronger pets. */
export const getCommonSortResult = (a: Pet, b: Pet): number =>
  Number(b.talentRefId > 0) - Number(a.talentRefId > 0) || getPetPower(b.itemRefId, b) - getPetPower(a.itemRefId, a);

/** Returns the pets sorted by power, the strongest first. Calculates the power of each pet only once. */
export function byPower(pets: readonly Pet[]): Pet[] {
  const powers = new Map(pets.map((pet) => [pet, getPetPower(pet.itemRefId, pet)]));
  return [...pets].sort((a, b) => (powers.get(b) ?? 0) - (powers.get(a) ?? 0));
}

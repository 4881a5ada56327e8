/** What a pet gives to who has it along, and which of two is the better one. */
import type { CmdPetInfoVO } from '../../gen/proto/pet_pb';
import type { FightAttributionVO } from '../talent/FightAttributionVO';
import { TalentProxy } from '../talent/TalentProxy';
import { TalentUtil } from '../talent/TalentUtil';
import type { Owner } from './PetStrength';
import { petRules } from './petRules';

export type Pet = CmdPetInfoVO;

export function ownerOf(pet?: Pet | null): Owner | null {
  const talent = pet?.talentRefId ? TalentProxy.re.getTalentInfoVO(pet.talentRefId) : undefined;
  return talent ? { talentRefId: talent.talentRefId, country: talent.ref.country } : null;
}

/** Without a pet those of a new one of the kind. */
export const getPetAttribution = (itemRefId: number, pet?: Pet | null): FightAttributionVO =>
  petRules().lent(itemRefId, pet, ownerOf(pet));

/** With its fraction. */
export function getPetPower(itemRefId: number, pet?: Pet | null): number {
  const base = pet?.talentRefId ? TalentUtil.getTalentBaseTotal(pet.talentRefId) : [];
  return petRules().power(getPetAttribution(itemRefId, pet), base);
}

/** Those that somebody has along come first, then the stronger ones. */
export const getCommonSortResult = (a: Pet, b: Pet): number =>
  Number(b.talentRefId > 0) - Number(a.talentRefId > 0) || getPetPower(b.itemRefId, b) - getPetPower(a.itemRefId, a);

/** The strongest first, each reckoned once. */
export function byPower(pets: readonly Pet[]): Pet[] {
  const powers = new Map(pets.map((pet) => [pet, getPetPower(pet.itemRefId, pet)]));
  return [...pets].sort((a, b) => (powers.get(b) ?? 0) - (powers.get(a) ?? 0));
}

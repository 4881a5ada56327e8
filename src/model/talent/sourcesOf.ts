/** Collects everything that raises the attributes of talents (staff members), including bonuses of other features. */
import { attempt } from '../../framework/attempt';
import { callNamed, type NamedCall } from '../../framework/callByName';
import { VehicleUtil } from '../vehicle/VehicleUtil';
import { ZodiacMgr } from '../zodiac/ZodiacMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { TalentBookMgr } from './TalentBookMgr';
import type { TalentInfoVO } from './TalentInfoVO';
import type { Team } from './TalentStrength';
import { talentRules } from './talentRules';
import type { Sources } from './talentSources';

/**
 * Returns a bonus that another feature calculates. `call` names the class and the method. If the method throws an
 * error, there is no bonus.
 */
const lent = (...call: NamedCall) => attempt(() => callNamed(...call)) as FightAttributionVO | null | undefined;

/** Bonuses for all talents, and bonuses for the talents from each country. Each bonus is calculated only once. */
export interface SharedSources {
  team: Team;
  all: Sources;
  countries: Map<number, Sources>;
}

export function sharedSources(staff: readonly TalentInfoVO[]): SharedSources {
  return {
    team: talentRules().team(staff),
    all: {
      book: TalentBookMgr.ins().getValues(),
      wardrobe: lent('DressSuitUtil', 'getAllProp'),
      titles: lent('PlayerProxy', 'getTitleTotalAttributionVO'),
      manor: lent('ManorProxy', 'getAttributionVO'),
      soulmateCards: lent('SoulmateProxy', 'getCardAttr'),
      temple: lent('TempleUtils', 'allTempleProp'),
      // Bonus for the sets of pets that the player has activated in the pet book. `sourcesOf` adds the bonus of the
      // talent's own pet.
      pet: lent('PetProxy', 'getBookAttributionVO'),
    },
    countries: new Map(),
  };
}

export function sourcesOf(talent: TalentInfoVO, { team, all, countries }: SharedSources): Sources {
  const { carUniqueId, talentRefId, ref } = talent;
  const vehicle = carUniqueId && VehicleUtil.getVehicleAttr(carUniqueId);
  if (!countries.has(ref.country)) countries.set(ref.country, sourcesOfCountry(ref.country));
  return {
    ...all,
    ...countries.get(ref.country),
    ...talentRules().sources(talent, team),
    vehicle: vehicle ? FightAttributionVO.parse(vehicle) : null,
    pet: FightAttributionVO.sum([lent('PetProxy', 'getPetAttributionVO', talentRefId), all.pet]),
  };
}

const sourcesOfCountry = (country: number): Sources => ({
  soulmates: lent('SoulmateUtil', 'getSkillAttr', { ref: { country } }),
  zodiac: ZodiacMgr.it.getAttribute(country),
  guild: lent('GuildProxy', 'getAdditionOfCountry', country),
});

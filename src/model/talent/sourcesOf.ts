/** All that makes one of the player's talents strong: her own records, and what other features lend. */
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

/** A feature that stumbles over its data lends nothing. */
const lent = (...call: NamedCall) => attempt(() => callNamed(...call)) as FightAttributionVO | null | undefined;

/** The same for every talent, or for all of a country: reckoned once for many. */
export interface SharedSources {
  team: Team;
  all: Sources;
  zodiac: Map<number, FightAttributionVO>;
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
      // Of the pets' handbook; each one's own pet comes on top.
      pet: lent('PetProxy', 'getBookAttributionVO'),
    },
    zodiac: new Map(),
  };
}

export function sourcesOf(talent: TalentInfoVO, { team, all, zodiac }: SharedSources): Sources {
  const { carUniqueId, talentRefId, ref } = talent;
  const vehicle = carUniqueId && VehicleUtil.getVehicleAttr(carUniqueId);
  if (!zodiac.has(ref.country)) zodiac.set(ref.country, ZodiacMgr.it.getAttribute(ref.country));
  return {
    ...all,
    ...talentRules().sources(talent, team),
    soulmates: lent('SoulmateUtil', 'getSkillAttr', talent),
    vehicle: vehicle ? FightAttributionVO.parse(vehicle) : null,
    pet: FightAttributionVO.sum([lent('PetProxy', 'getPetAttributionVO', talentRefId), all.pet]),
    zodiac: zodiac.get(ref.country),
    guild: lent('GuildProxy', 'getAdditionOfCountry', ref.country),
  };
}

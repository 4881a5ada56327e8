/** All that makes one of the player's talents strong: her own records, and what other features lend. */
import { callByName, type NamedCall } from '../../framework/callByName';
import { ZodiacMgr } from '../zodiac/ZodiacMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { TalentBookMgr } from './TalentBookMgr';
import type { TalentInfoVO } from './TalentInfoVO';
import { talentRules } from './talentRules';
import type { Sources } from './talentSources';

/** A feature that doesn't stand lends nothing. */
const lent = (...call: NamedCall) => callByName<FightAttributionVO | null>(...call);

/** The same for every talent: reckoned once for many. */
export function sharedSources(): Sources {
  return {
    book: TalentBookMgr.ins().getValues(),
    wardrobe: lent('DressSuitUtil', 'getAllProp'),
    titles: lent('PlayerProxy', 'getTitleTotalAttributionVO'),
    manor: lent('ManorProxy', 'getAttributionVO'),
    soulmateCards: lent('SoulmateProxy', 'getCardAttr'),
    temple: lent('TempleUtils', 'allTempleProp'),
  };
}

export function sourcesOf(talent: TalentInfoVO, staff: readonly TalentInfoVO[], shared = sharedSources()): Sources {
  const { carUniqueId, talentRefId, ref } = talent;
  const vehicle =
    carUniqueId &&
    callByName<Parameters<typeof FightAttributionVO.parse>[0]>('VehicleUtil', 'getVehicleAttr', carUniqueId);
  return {
    ...shared,
    ...talentRules().sources(talent, new Map(staff.map((other) => [other.talentRefId, other]))),
    soulmates: lent('SoulmateUtil', 'getSkillAttr', talent),
    vehicle: vehicle ? FightAttributionVO.parse(vehicle) : null,
    pet: lent('PetProxy', 'getPetAttributionVO', talentRefId),
    zodiac: ZodiacMgr.it.getAttribute(ref.country),
    guild: lent('GuildProxy', 'getAdditionOfCountry', ref.country),
  };
}

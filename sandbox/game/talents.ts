/** Talents (staff members) of players on the server, and their power, which the client calculates in the same way. */
import type { eAttributeType } from '../../src/core/defs/eAttributeType';
import type { CmdTalentInfoVO, CmdTalentPowerVO } from '../../src/gen/proto/talent_pb';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';
import { skillKinds } from '../../src/model/talent/skillKinds';
import { TalentRefund } from '../../src/model/talent/TalentRefund';
import { type TalentState, TalentStrength, type Team } from '../../src/model/talent/TalentStrength';
import { fragmentOf, type RowsOf, TalentTables } from '../../src/model/talent/TalentTables';
import { type Sources, totalOf, wholePart } from '../../src/model/talent/talentSources';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import { each } from './allFeatures';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { reckon } from './reckon';

/** A talent as the server saves it. */
export interface Talent extends TalentState {
  qualification: number;
  order: number;
  /** ID of the vehicle that the talent drives, 0 for none. */
  carUniqueId: number;
  /** ID of the talent's pet, 0 for none. */
  petUniqueId: number;
  bookLevel: number;
  trainingInfo: { attr: number; value: number }[];
  skillInfos: { skillType: number; level: number }[];
  aureole: { refId: number; level: number }[];
}

interface Staff {
  talents: Talent[];
}

const NO_TALENT = 1201;
/** IDs of the talents that a new player has, one from each country. Only the first is in the battle team. */
const FIRST = [900001, 900017, 900021, 900031];

export const talentTables = new TalentTables(table as RowsOf);
export const strength = new TalentStrength(talentTables);
export const refund = new TalentRefund(talentTables);

export function staffOf(server: GameServer, player: Player): Staff {
  return server.stateOf<Staff>(player, 'talent', () => {
    const talents = player.openId ? FIRST.map(newTalent) : townStaff(player);
    talents[0].onBattle = true;
    return { talents };
  });
}

/** Returns the talents (staff members) of a simulated player. All of them are in the battle team. */
function townStaff({ playerId, level }: Player): Talent[] {
  const free = table<TalentRef>('TalentRef').filter(({ available }) => available);
  const places = 3 + Math.floor(level / 3);
  const grown = Math.max(1, Math.round((level * (9 + (playerId % 5))) / places));
  return Array.from({ length: places }, (_, index) => ({
    ...newTalent(free[(playerId * 5 + index) % free.length].talentId),
    level: grown,
    onBattle: true,
  }));
}

export function findTalent(server: GameServer, player: Player, talentRefId: number) {
  return staffOf(server, player).talents.find((talent) => talent.talentRefId === talentRefId);
}

/** Returns a talent of the player. Refuses the request if the player doesn't have it. */
export function talentOf(server: GameServer, player: Player, talentRefId: number | undefined) {
  const talent = findTalent(server, player, talentRefId ?? 0);
  if (!talent) throw error(NO_TALENT);
  return talent;
}

export function rowOf(talentRefId: number): TalentRef {
  const row = talentTables.talent(talentRefId);
  if (!row) throw error(NO_TALENT);
  return row;
}

export function ownFragment(talentRefId: number) {
  const fragment = fragmentOf(rowOf(talentRefId));
  if (!fragment) throw error(NO_TALENT);
  return fragment;
}

export const newTalent = (talentRefId: number): Talent => ({
  ...ungrown(talentRefId),
  talentRefId,
  starRefId: 0,
  onBattle: false,
  carUniqueId: 0,
  petUniqueId: 0,
  bookLevel: -1,
});

/**
 * Returns the state of a talent (staff member) before any training. Leaves out the stars, because a reset doesn't
 * change them.
 */
export function ungrown(talentRefId: number) {
  const row = rowOf(talentRefId);
  return {
    level: 1,
    qualification: row.qualification,
    order: row.order,
    proficiencyLevel: 0,
    trainingInfo: [],
    skillInfos: skillKinds.flatMap(({ type, column }) => (row[column] ? [{ skillType: type, level: 1 }] : [])),
    aureole: talentTables.aureolesOf(row.order).map((refId) => ({ refId, level: 0 })),
  };
}

// ---- power and attributes

/**
 * Returns everything that adds to the attributes of a talent (staff member), including bonuses from other features,
 * such as vehicles.
 */
function sourcesOf(server: GameServer, player: Player, talent: Talent, book: Sources['book'], team: Team): Sources {
  const lent = each('strength').map((strengthOf) => strengthOf(server, player, talent));
  return Object.assign({ book }, ...lent, strength.sources(talent, team));
}

export interface Figures {
  power: number;
  values: ReturnType<typeof totalOf>;
}

/** Returns the power and attributes of all talents of a player, by talent ID. */
export const figuresOf = (server: GameServer, player: Player) =>
  reckon(player, 'figures', () => raisedFigures(server, player));

/** Calculates the power and attributes of all talents of a player. `extra` is a bonus for one battle only. */
export function raisedFigures(server: GameServer, player: Player, extra?: Sources['extra']) {
  const { talents } = staffOf(server, player);
  const [book, team] = [strength.book(talents), strength.team(talents)];
  return new Map(
    talents.map((talent): [number, Figures] => {
      const sources = { ...sourcesOf(server, player, talent, book, team), extra };
      const values = totalOf(sources);
      return [talent.talentRefId, { power: strength.power(talent, values), values }];
    }),
  );
}

const shownTypes = [1, 2, 3, 4, 5, 6, 7, 8, 9] satisfies eAttributeType[];

export function powerRecord(talentRefId: number, { power, values }: Figures): Init<CmdTalentPowerVO> {
  const attr = shownTypes.map((attrType) => ({ attrType, value: wholePart(values.getFightAttrValue(attrType)) }));
  return { talentRefId, power: BigInt(power), attr };
}

export function talentRecord(talent: Talent, power: number, buildingRefId: number): Init<CmdTalentInfoVO> {
  return { ...talent, star: talent.starRefId, power: BigInt(power), buildingRefId };
}

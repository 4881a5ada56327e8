/** Server side of talents (staff members): players get talents, train them, and choose who fights. */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eAttributeType } from '../../../src/core/defs/eAttributeType';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../../src/core/defs/eItem';
import { eTalentPotentialType } from '../../../src/core/defs/eTalentPotentialType';
import { ITEM_QUALITY } from '../../../src/core/defs/ITEM_QUALITY';
import { battlePlaces, type VipSlots } from '../../../src/model/talent/battleSlots';
import type { TalentMaxRef } from '../../../src/model/talent/config/TalentMaxRefMgr';
import type { TalentStarMapRef } from '../../../src/model/talent/config/TalentStarMapRefMgr';
import type { TalentTrainingRef } from '../../../src/model/talent/config/TalentTrainingRefMgr';
import { skillKinds } from '../../../src/model/talent/skillKinds';
import { costsOf } from '../../../src/model/talent/TalentRefund';
import { trainingRowOf } from '../../../src/model/talent/TalentTables';
import { wholePart } from '../../../src/model/talent/talentSources';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { constant, table, tables } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { petRecord, petsOf } from '../pets';
import {
  figuresOf,
  findTalent,
  newTalent,
  ownFragment,
  powerRecord,
  refund,
  rowOf,
  staffOf,
  strength,
  type Talent,
  talentOf,
  talentRecord,
  talentTables,
  ungrown,
} from '../talents';
import { shopOfTalent } from './shops';

declare global {
  // Names that this feature passes to `server.count`, each time with the amount to add, such as
  // the number of levels gained in one request.
  interface Deeds {
    /** Counts how often the player has raised a talent's potential, in total and by talent id. */
    awaken: true;
    /** Counts how often the player has raised a talent's level in the talent book, in total and by talent id. */
    book: true;
    /** Counts the medicines that the player has given to talents, in total and by talent id. */
    nurture: true;
    /** Counts how many levels the player's talents have gained, in total and by talent id. */
    train: true;
  }
  // Names that this feature passes to `server.figure`. Unlike the deeds above, these are reported
  // as the current value, not as an increase.
  interface Figures {
    /** How many talents are in the battle team. */
    onBattle: true;
    /** Total power of all talents. */
    power: true;
    /** Level of each talent, by talent id. */
    talentLevel: true;
    /** How many talents the player has. */
    talents: true;
  }
}

const OWNED = 1202;
const BATTLE_FULL = 1203;
const LAST_ON_BATTLE = 1204;
const LEVEL_CAP = 1205;
const TOP = 1206;
const NOT_YET = 1207;
const FEW_STARS = 1208;
const FULLY_TRAINED = 1209;
const NO_MEDICINE = 1210;
const UNGROWN = 1211;
const ON_BATTLE = 1212;

const ORANGE = ITEM_QUALITY.ORANGE;
const TOP_ORDER = 6;

/**
 * A `Map` keeps the order of the table rows, and `placesOf` takes the last entry as the highest
 * level, so the rows must be in ascending order of level.
 */
const playerLevels = new Map(table<PlayerLevelRef>('PlayerLevelRef').map((row) => [row.level, row]));
const skillCaps = table<TalentMaxRef>('TalentMaxRef');
const starMaps = table<TalentStarMapRef>('TalentStarMapRef');
/**
 * `toSorted` makes a copy, so the shared table keeps its own order. `roomFor` filters these rows
 * and passes them on still sorted by level.
 */
const trainingCaps = table<TalentTrainingRef>('TalentTrainingRef').toSorted((a, b) => a.level - b.level);

/** Items that each new player gets to strengthen their talents (staff members). */
export const startItems: Feature['startItems'] = {
  910001: 5,
  910017: 5,
  910021: 5,
  910031: 5,
  200301: 2,
  200302: 2,
  200303: 2,
  200304: 2,
  200305: 2,
  200121: 10,
  200122: 5,
};

// ---- functions for other features

/** Gives the player a talent, or its fragments if they have the talent already. */
export const goods: Feature['goods'] = {
  [eITEM_TYPE.talent](server, player, talentRefId, count) {
    const isNew = !findTalent(server, player, talentRefId);
    if (isNew) join(server, player, talentRefId);
    // A new talent uses up one of the count, and the rest become fragments. With a count of 3, a
    // new talent leaves 2 to convert, while a talent already owned leaves all 3.
    const again = count - (isNew ? 1 : 0);
    const { refId, count: each } = ownFragment(talentRefId);
    if (again) server.stack(player, refId, again * each);
    return [...(isNew ? [itemRecord(talentRefId, 1)] : []), ...(again ? [itemRecord(refId, again * each)] : [])];
  },
};

/**
 * Works out how strong a talent is in one shop. Returns null if the player doesn't have the talent
 * or no figures exist for it.
 */
export const operate: Feature['operate'] = (server, player, talentRefId, buildingRefId) => {
  const talent = findTalent(server, player, talentRefId);
  const figures = talent && figuresOf(server, player).get(talentRefId);
  if (!figures) return null;
  const value = wholePart(figures.values.getFightAttrValue(eAttributeType.operate));
  return strength.inShop(talent, value, buildingRefId);
};

/** Power and attributes of each talent as the server last sent them to the client, by talent id. */
const toldOf = (server: GameServer, player: Player) =>
  server.stateOf<{ powers: Record<number, string> }>(player, 'toldPowers', () => ({ powers: {} }));

/**
 * Recounts the team from the `onBattle` flags instead of adding or subtracting one, so an extra
 * call does no harm.
 */
const countOnBattle = (server: GameServer, player: Player) =>
  server.figure(player, 'onBattle', staffOf(server, player).talents.filter(({ onBattle }) => onBattle).length);

/** Sends the client all talents whose power or attributes have changed, whatever the reason. */
export const follow: Feature['follow'] = (server, player) => {
  // This is the stored object itself, not a copy. The filter below writes to it, and the
  // `TalentList` handler replaces it with an empty one to have everything sent again.
  const told = toldOf(server, player).powers;
  const figures = [...figuresOf(server, player)].map(([id, own]) => powerRecord(id, own));
  const changed = figures.filter((record) => {
    // The text joins the power and the attribute values in their order, for example "1200 30,45".
    // A change in either makes the text differ, even if the power stays the same.
    const text = `${record.power} ${record.attr?.map(({ value }) => value)}`;
    // The comparison has to come before the next line overwrites the old text. A talent that was
    // never sent has no text yet, so it counts as changed.
    const isNew = told[record.talentRefId ?? 0] !== text;
    told[record.talentRefId ?? 0] = text;
    return isNew;
  });
  // Older accounts lack the number of talents in the battle team. Adds it even if no power has changed.
  if (!server.sum(player, 'onBattle')) countOnBattle(server, player);
  if (!changed.length) return;
  // Sums all talents, not only the changed ones, because the message carries the new total beside
  // the list of changes.
  const power = figures.reduce((sum, record) => sum + Number(record.power), 0);
  server.figure(player, 'power', power);
  server.figure(player, 'talents', figures.length);
  countOnBattle(server, player);
  server.tell(player, CmdCode.TalentPowerBc, { power: BigInt(power), talentPowers: changed });
};

/** Gives a talent medicines, which raise one of the talent's attributes. */
export const uses: Feature['uses'] = {
  [eITEM_TYPE.training](call, itemRefId, count, target) {
    requireLevelOf(call.player, eFnId.talentTraining);
    // The target has to look exactly like "{id:123}". Any other text gives NaN, which equals no
    // talent id.
    const talent = talentOf(call.server, call.player, Number(/^\{id:(\d+)\}$/.exec(target)?.[1]));
    const { attr, gain } = doseOf(itemRefId);
    // Refuses the whole request if the last dose would go over the limit. With room for 25 and a
    // gain of 10, the quotient is 2.5, so 2 doses pass and 3 are refused.
    if (count > roomFor(talent, attr) / gain) throw error(FULLY_TRAINED);
    call.take([[itemRefId, count]]);
    train(talent, attr, count * gain);
    tellTraining(call, talent, count);
    return [];
  },
};

export const handlers: Handlers = {
  [CmdCode.TalentList](_, { server, player }) {
    // The client replaces the data of all talents with this reply, so `follow` has to send each talent's power again.
    toldOf(server, player).powers = {};
    return { talentInfo: staffOf(server, player).talents.map((talent) => record(server, player, talent)) };
  },

  [CmdCode.TalentActive]({ talentRefId = 0 }, call) {
    // `join` doesn't look for duplicates, so an owned talent has to be refused here, before any
    // fragments are taken.
    if (findTalent(call.server, call.player, talentRefId)) throw error(OWNED);
    if (!rowOf(talentRefId).available) throw error(NOT_YET);
    const { refId, count } = ownFragment(talentRefId);
    call.take([[refId, count]]);
    join(call.server, call.player, talentRefId);
    return {};
  },

  [CmdCode.TalentOnBattle]({ talentRefId, onBattle = false }, call) {
    const { server, player } = call;
    const talent = talentOf(server, player, talentRefId);
    // Leaves out the talent itself, so that selecting a member of a full team again isn't refused.
    // With 3 places, such a talent has 2 others beside it, and 2 is below 3.
    const others = staffOf(server, player).talents.filter((other) => other.onBattle && other !== talent).length;
    if (onBattle && others >= placesOf(player)) throw error(BATTLE_FULL);
    // Somebody else has to stay in the team, so this request can't empty it.
    if (!onBattle && !others) throw error(LAST_ON_BATTLE);
    talent.onBattle = onBattle;
    countOnBattle(server, player);
    return { talent: record(server, player, talent) };
  },

  // ---- strengthening a talent

  [CmdCode.TalentLevelUp]({ talentRefId, targetLevel = 0 }, call) {
    const { server, player } = call;
    const talent = talentOf(server, player, talentRefId);
    const { growingType, maxLevel } = rowOf(talent.talentRefId);
    if (talent.level >= maxLevel) throw error(TOP);
    // A missing row or a `maxTalentLevel` of 0 means that the player's level sets no cap, and only
    // the talent's own maximum applies.
    const cap = Math.min(maxLevel, playerLevels.get(player.level)?.maxTalentLevel || maxLevel);
    if (targetLevel > cap) throw error(LEVEL_CAP);
    const steps = targetLevel - talent.level;
    // Also catches a missing target, which defaults to 0, and a target equal to the current level.
    if (steps < 1) throw error(NOT_YET);
    let silver = 0;
    // Each level's cost is looked up by the level that the talent leaves. Going from 3 to 6 adds
    // the costs of levels 3, 4 and 5.
    for (let level = talent.level; level < targetLevel; level++)
      silver += talentTables.levelCost(growingType, level, talent.order);
    call.take([[eItem.GOLD, silver]]);
    talent.level = targetLevel;
    server.count(player, 'train', steps, talent.talentRefId);
    server.figure(player, 'talentLevel', targetLevel, talent.talentRefId);
    return { talentInfo: record(server, player, talent) };
  },

  [CmdCode.TalentStarUp]({ talentRefId }, call) {
    const talent = talentOf(call.server, call.player, talentRefId);
    // The cost of a star is in the row of the star to be reached, so the next row serves both as
    // the price and as the proof that a higher star exists.
    const next = talentTables.star(rowOf(talent.talentRefId).starLvId, talent.starRefId + 1);
    if (!next) throw error(TOP);
    call.take([[ownFragment(talent.talentRefId).refId, next.cost]]);
    talent.starRefId = next.lv;
    return { talentInfo: record(call.server, call.player, talent), starRefId: next.lv };
  },

  [CmdCode.TalentSkillLevelUp]({ talentRefId, skillType = 0 }, call) {
    const talent = talentOf(call.server, call.player, talentRefId);
    const kind = skillKinds.find(({ type }) => type === skillType);
    const skill = talent.skillInfos.find((own) => own.skillType === skillType);
    if (!kind || !skill) throw error(NOT_YET);
    const row = rowOf(talent.talentRefId);
    // Here the cost is in the row of the current level, unlike with stars. A row without a cost
    // marks the highest level.
    const cost = talentTables.skill(row[kind.column], skill.level)?.cost;
    if (!cost) throw error(TOP);
    // Looks up the cap by the qualification in the talent's table row, not by
    // `talent.qualification`, which rises with potential. The star has to match exactly, and
    // without a matching row the cap is 0, which refuses the upgrade.
    const caps = skillCaps.find((cap) => cap.qualification === row.qualification && cap.star === talent.starRefId);
    if (skill.level >= (caps?.[kind.cap] ?? 0)) throw error(FEW_STARS);
    call.take(cost);
    skill.level++;
    return { talentRefId, skillType, level: skill.level };
  },

  [CmdCode.TalentProficiencyLevelUp]({ talentRefId }, call) {
    const talent = talentOf(call.server, call.player, talentRefId);
    const row = rowOf(talent.talentRefId);
    // Keeps the row object itself, because the check for the last potential level below compares
    // by identity.
    const next = talentTables.potential.find(({ level }) => level === talent.proficiencyLevel + 1);
    if (!next) throw error(TOP);
    // Tests the quality from the talent's table row, not `talent.order`, which the last potential
    // level can raise.
    if (row.order < ORANGE) throw error(NOT_YET);
    const map = starMaps.find(({ refId }) => refId === next.starMap);
    // If no star map belongs to the next level, no minimum number of stars applies.
    if (talent.starRefId < (map?.unlockStar ?? 0)) throw error(FEW_STARS);
    call.take([...costsOf(next.cost), [ownFragment(talent.talentRefId).refId, next.costFragment]]);
    talent.proficiencyLevel = next.level;
    if (next.type !== eTalentPotentialType.STAR) talent.qualification++;
    // When the talent's potential reaches the highest level, the talent's quality (`order`) rises, too.
    if (next === talentTables.potential.at(-1)) talent.order = Math.min(TOP_ORDER, talent.order + 1);
    const { qualification, proficiencyLevel, order } = talent;
    call.server.count(call.player, 'awaken', 1, talentRefId);
    return { talentRefId, qualification, proficiencyLevel, order };
  },

  [CmdCode.TalentAureoleLevelUp]({ talentRefId, refId }, call) {
    requireLevelOf(call.player, eFnId.talentAureole);
    const talent = talentOf(call.server, call.player, talentRefId);
    const aureole = talent.aureole.find((own) => own.refId === refId);
    if (!aureole || talent.level < constant('AureoleUnlock')) throw error(NOT_YET);
    const rows = talentTables.aureole(rowOf(talent.talentRefId).order, aureole.refId);
    // Finds the rows of the current and the next level. The current row holds the price, and the
    // next one shows that there is a level to reach, so both are needed to go on.
    const [now, next] = [0, 1].map((more) => rows.find(({ level }) => level === aureole.level + more));
    if (!now?.cost || !next) throw error(TOP);
    call.take(now.cost);
    aureole.level = next.level;
    return { talentRefId, aureole: talent.aureole };
  },

  /** Uses all medicines that the talent can still take, the strongest first. */
  [CmdCode.TalentOnceTraining]({ talentRefId }, call) {
    requireLevelOf(call.player, eFnId.talentTraining);
    const talent = talentOf(call.server, call.player, talentRefId);
    // Reversing puts the strongest medicine first only as long as the list runs from weakest to
    // strongest.
    const used = talentTables.medicines.toReversed().flatMap(({ refId }): [number, number][] => {
      const { attr, gain } = doseOf(refId);
      // Takes as many whole doses as the player has and the talent has room for. With 7 in stock,
      // room for 25 and a gain of 10, this gives 2.
      const count = Math.min(call.player.items[refId] ?? 0, Math.floor(roomFor(talent, attr) / gain));
      if (count <= 0) return [];
      // Has to happen inside the loop, since `roomFor` reads the trained values. In the example
      // above, the next medicine for this attribute then finds room for only 5.
      train(talent, attr, count * gain);
      return [[refId, count]];
    });
    // An empty list means that `train` never ran, so the talent is unchanged when this is thrown.
    if (!used.length) throw error(NO_MEDICINE);
    call.take(used);
    const doses = used.reduce((sum, [, count]) => sum + count, 0);
    tellTraining(call, talent, doses);
    return {};
  },

  [CmdCode.TalentBookLevelUp]({ talentRefId }, call) {
    requireLevelOf(call.player, eFnId.talentBook);
    const talent = talentOf(call.server, call.player, talentRefId);
    // The book level can't pass the talent's star: at star 3, the book can go from 2 to 3 but no
    // further. The upgrade takes no items.
    if (!rowOf(talent.talentRefId).available || talent.bookLevel >= talent.starRefId) throw error(NOT_YET);
    call.server.count(call.player, 'book', 1, talentRefId);
    return { talentRefId, bookLevel: ++talent.bookLevel };
  },

  // ---- resetting a talent

  [CmdCode.TalentResetInfo]: (_, call) => ({ resetTimes: call.used('talentReset') }),

  [CmdCode.TalentReset]({ talentRefId }, call) {
    const talent = talentOf(call.server, call.player, talentRefId);
    if (talent.onBattle) throw error(ON_BATTLE);
    // Has to be worked out before `Object.assign` below wipes the growth that the refund is based
    // on.
    const back = refund.all(talent);
    if (!back.length) throw error(UNGROWN);
    call.use('talentReset', Number.POSITIVE_INFINITY);
    const { server, player } = call;
    // Looks up the pet while the talent still holds its id, because the reset sets that id to 0.
    const pet = petsOf(server, player).pets.find(({ uniqueId }) => uniqueId === talent.petUniqueId);
    // Changes the talent in place, so the player's list keeps the same object. The records in the
    // reply are built afterwards and therefore show the talent after the reset, without car and
    // pet.
    Object.assign(talent, ungrown(talent.talentRefId), { carUniqueId: 0, petUniqueId: 0 });
    return {
      reward: call.give(back),
      talentInfo: record(server, player, talent),
      pet: pet && petRecord(server, player, pet),
    };
  },
};

/**
 * Adds a talent without checking for a duplicate, so callers first make sure that `findTalent`
 * finds none. It also tells the client, whether the talent was activated or came as goods.
 */
function join(server: GameServer, player: Player, talentRefId: number) {
  const talent = newTalent(talentRefId);
  staffOf(server, player).talents.push(talent);
  server.tell(player, CmdCode.TalentActiveBc, { newTalent: record(server, player, talent) });
}

function record(server: GameServer, player: Player, talent: Talent) {
  const { talentRefId } = talent;
  const power = figuresOf(server, player).get(talentRefId)?.power ?? 0;
  return talentRecord(talent, power, shopOfTalent(server, player, talentRefId));
}

/** Returns how many talents can be in the battle team. */
export function placesOf({ level, vipLevel }: Player) {
  // The last row stands for the highest player level. `battlePlaces` gets its number of places
  // along with that of the current level and the VIP rows.
  const most = [...playerLevels.values()].at(-1)?.maxTalentNum ?? 0;
  const ofLevel = playerLevels.get(level)?.maxTalentNum ?? 0;
  return battlePlaces((tables.VipLevelRef ?? []) as VipSlots[], vipLevel, ofLevel, most);
}

// ---- medicines

const capOf = {
  [eAttributeType.operate]: 'operate',
  [eAttributeType.minAtk]: 'atkLowerLimitMax',
  [eAttributeType.maxAtk]: 'atkUpperLimitMax',
  [eAttributeType.minHp]: 'hpLowerLimitMax',
  [eAttributeType.maxHp]: 'hpUpperLimitMax',
} as const;

function doseOf(itemRefId: number) {
  const medicine: ItemRef | undefined = talentTables.medicines.find(({ refId }) => refId === itemRefId);
  // The effect is written as attribute and gain, joined by an underscore: "7_20" would raise
  // attribute 7 by 20 per dose.
  const [attr, gain] = (medicine?.effectValue ?? '').split('_').map(Number);
  return { attr: attr as keyof typeof capOf, gain };
}

/** Returns by how much an attribute can still be increased with medicines. */
function roomFor(talent: Talent, attr: keyof typeof capOf) {
  const { qualification } = rowOf(talent.talentRefId);
  const rows = trainingCaps.filter((row) => row.qualification === qualification);
  const trained = talent.trainingInfo.find((entry) => entry.attr === attr)?.value ?? 0;
  // The limit depends on the talent's level and the qualification in its table row. With a limit
  // of 120 and 90 already trained, 30 is left. Without a matching row, the limit counts as 0.
  return (trainingRowOf(rows, talent.level)?.[capOf[attr]] ?? 0) - trained;
}

/**
 * Keeps a single entry per attribute, which `roomFor` relies on because it reads only the first
 * match. Callers check the room beforehand, since nothing is capped here.
 */
function train(talent: Talent, attr: number, gain: number) {
  const entry = talent.trainingInfo.find((entry) => entry.attr === attr);
  if (entry) entry.value += gain;
  else talent.trainingInfo.push({ attr, value: gain });
}

/**
 * Counts doses, not the attribute points gained, and sends the talent's complete training values,
 * so it has to run after `train`.
 */
function tellTraining(call: Call, { talentRefId, trainingInfo }: Talent, doses: number) {
  call.server.count(call.player, 'nurture', doses, talentRefId);
  call.tell(CmdCode.TalentTrainingUpdateBc, { talentRefId, trainingInfo });
}

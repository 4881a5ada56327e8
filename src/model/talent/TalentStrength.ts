/** Formulas for the attributes and power of talents (staff members). The client and the server share them. */
import { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import { talentRate } from '../building/shopIncome';
import type { SkillConfigRef } from './config/SkillConfigRefMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { skillKindOf } from './skillKinds';
import type { TalentTables } from './TalentTables';
import type { Sources } from './talentSources';

/** Data of a talent from which its attributes and power are calculated. */
export interface TalentState {
  talentRefId: number;
  level: number;
  starRefId: number;
  onBattle: boolean;
  proficiencyLevel: number;
  trainingInfo: readonly { attr: number; value: number }[];
  skillInfos: readonly { skillType: number; level: number }[];
  aureole: readonly { refId: number; level: number }[];
}

/** All talents of a player, and the bonuses that skills give to every talent or to the whole battle team. */
export interface Team {
  /** Talents by id. */
  members: ReadonlyMap<number, TalentState>;
  /** Attributes that skills give to every talent. */
  toAll: FightAttributionVO;
  /** Attributes that skills give only to talents in the battle team. */
  onBattle: FightAttributionVO;
}

type SkilledTalent = Pick<TalentState, 'talentRefId' | 'skillInfos'>;

interface BookEntry {
  talentRefId: number;
  bookLevel: number;
}

const { makeMoneySkill, buildingSkill, passiveSkill, onBattleSkill, operateBuildingSkill, battleSkill } =
  CmdTalentSkillType;
const lendingSkills = [passiveSkill, onBattleSkill, operateBuildingSkill];
const TO_OWNER = 1;
const TO_ALL = 2;

export class TalentStrength {
  constructor(private readonly tables: TalentTables) {}

  // ---- attributes from the talent's own data

  table({ talentRefId }: Pick<TalentState, 'talentRefId'>) {
    return FightAttributionVO.parseByArr(this.tables.talent(talentRefId)?.effect);
  }

  level({ talentRefId, level }: TalentState) {
    return FightAttributionVO.parseByArr(this.tables.level(this.tables.talent(talentRefId)?.lvId ?? 0, level)?.effect);
  }

  star({ talentRefId, starRefId }: TalentState) {
    return FightAttributionVO.parseByArr(this.starRow(talentRefId, starRefId)?.effect);
  }

  aureole({ talentRefId, aureole }: Pick<TalentState, 'talentRefId' | 'aureole'>) {
    const order = this.tables.talent(talentRefId)?.order ?? 0;
    const rows = aureole.flatMap(({ refId, level }) =>
      this.tables.aureole(order, refId).filter((row) => row.level <= level),
    );
    return sumOfEffects(rows);
  }

  potential({ proficiencyLevel }: Pick<TalentState, 'proficiencyLevel'>) {
    return sumOfEffects(this.tables.potential.filter((row) => row.level <= proficiencyLevel));
  }

  training({ trainingInfo }: TalentState) {
    const set = new FightAttributionVO();
    for (const { attr, value } of trainingInfo) set.setValue(attr, value);
    return set;
  }

  /** Returns the ids of the talent's active bonds (羁绊). A bond is active if the player has all its talents. */
  activeFetters({ talentRefId }: Pick<TalentState, 'talentRefId'>, isOwned: (talentRefId: number) => boolean) {
    const { fettersList } = this.tables.talent(talentRefId) ?? {};
    const ids = fettersList ? fettersList.split(',').map(Number) : [];
    return ids.filter((id) => this.tables.fetter(id)?.condition.every(isOwned));
  }

  /**
   * Returns the attributes that bonds (羁绊) give. If several bonds raise the same attribute, only the last one counts.
   */
  fetters(ids: readonly number[]) {
    const set = new FightAttributionVO();
    for (const id of ids) {
      for (const [type, value, ratio = 0] of this.tables.fetter(id)?.effect ?? [])
        set.setValueAndRatio(type, value, ratio);
    }
    return set;
  }

  // ---- attributes from skills

  /** Returns the attributes that a skill of `owner` adds to the talent with the id `targetId`. */
  lent(owner: Pick<TalentState, 'talentRefId'>, row: SkillConfigRef | null | undefined, targetId: number) {
    if (!row) return null;
    const toAll = row.target === TO_ALL && Number(row.targetType.split('_')[0]) === 0 && !row.targetNum;
    const toOwner = row.target === TO_OWNER && owner.talentRefId === targetId;
    return toAll || toOwner ? FightAttributionVO.parseByArr(row.effect) : null;
  }

  /**
   * Collects a player's talents, and adds up the bonuses that skills give to every talent (`toAll`) or to the whole
   * battle team (`onBattle`).
   */
  team(staff: Iterable<TalentState>): Team {
    const [toAll, onBattle] = [new FightAttributionVO(), new FightAttributionVO()];
    const members = new Map<number, TalentState>();
    for (const owner of staff) {
      members.set(owner.talentRefId, owner);
      for (const type of lendingSkills) {
        const row = this.skillRow(owner, type);
        if (row?.target !== TO_ALL || (type === onBattleSkill && !owner.onBattle)) continue;
        const share = this.lent(owner, row, owner.talentRefId);
        if (share) (type === onBattleSkill ? onBattle : toAll).addTo(share);
      }
    }
    return { members, toAll, onBattle };
  }

  /** Returns the attributes that a talent gets from its own skills and from the skills of all other talents. */
  skills(target: TalentState, { toAll, onBattle }: Team) {
    const own = lendingSkills
      .filter((type) => type !== onBattleSkill || target.onBattle)
      .map((type) => this.skillRow(target, type))
      .filter((row) => row?.target === TO_OWNER)
      .map((row) => this.lent(target, row, target.talentRefId));
    return FightAttributionVO.sum([toAll, target.onBattle ? onBattle : null, ...own]);
  }

  // ---- how talents raise shop income

  /**
   * Returns by how many ten-thousandths a talent raises a shop's income. `operate` is the talent's attribute of that
   * name.
   */
  inShop(talent: SkilledTalent, operate: number, buildingRefId: number) {
    return (
      talentRate(operate, this.isBestIn(talent, buildingRefId)) +
      this.shopSkill(talent, makeMoneySkill) +
      this.bestSkill(talent, buildingRefId)
    );
  }

  /** Returns the bonus of the talent's `buildingSkill`. It only works in the shop that suits the talent best. */
  bestSkill(talent: SkilledTalent, buildingRefId: number) {
    return this.isBestIn(talent, buildingRefId) ? this.shopSkill(talent, buildingSkill) : 0;
  }

  /** Returns true if the shop suits the talent best. Talents whose `recommendBuild` is 0 are best in every shop. */
  private isBestIn({ talentRefId }: SkilledTalent, buildingRefId: number) {
    return [0, buildingRefId].includes(this.tables.talent(talentRefId)?.recommendBuild ?? -1);
  }

  private shopSkill(talent: SkilledTalent, type: CmdTalentSkillType) {
    const effect = this.skillRow(talent, type)?.effect ?? [];
    return effect.reduce((sum, [, , ratio = 0]) => sum + ratio, 0);
  }

  // ---- bonuses from the talent book

  /** Returns the attributes that the entries of the talent book give to every talent. */
  book(entries: Iterable<BookEntry>) {
    return FightAttributionVO.sum([...entries].map((entry) => this.bookEntry(entry)));
  }

  bookEntry({ talentRefId, bookLevel }: BookEntry) {
    return FightAttributionVO.parseByArr(this.starRow(talentRefId, bookLevel)?.bookEffect);
  }

  // ---- all attributes, and power

  /**
   * Returns a talent's attributes, separately for each source, such as level or skills. Callers add sources from other
   * features, such as vehicles.
   */
  sources(talent: TalentState, team: Team): Sources {
    return {
      table: this.table(talent),
      level: this.level(talent),
      star: this.star(talent),
      aureole: this.aureole(talent),
      potential: this.potential(talent),
      training: this.training(talent),
      fetters: this.fetters(this.activeFetters(talent, (id) => team.members.has(id))),
      skills: this.skills(talent, team),
    };
  }

  /** Returns the power of a talent with these attributes, rounded down. */
  power(talent: TalentState, values: FightAttributionVO) {
    const skills = [onBattleSkill, battleSkill].map((type) => this.skillRow(talent, type)?.combat ?? 0);
    return Math.floor(skills[0] + skills[1] + this.weigh(values) + ROUNDING);
  }

  /** Returns how much power these attributes give. */
  weigh(values: FightAttributionVO) {
    return this.tables.weights.reduce(
      (sum, { refId, param }) => sum + (values.getFightAttrValue(refId) * param) / 10000,
      0,
    );
  }

  private starRow(talentRefId: number, lv: number) {
    return this.tables.star(this.tables.talent(talentRefId)?.starLvId ?? 0, lv);
  }

  /** Returns the data row of a skill. Skills that the talent's data doesn't contain are at level 1. */
  private skillRow({ talentRefId, skillInfos }: SkilledTalent, type: CmdTalentSkillType) {
    const id = this.tables.talent(talentRefId)?.[skillKindOf(type).column];
    const level = skillInfos.find((skill) => skill.skillType === type)?.level ?? 1;
    return id ? this.tables.skill(id, level) : undefined;
  }
}

/** Added before a number is rounded down, so that 69.9999999 becomes 70 and not 69. */
const ROUNDING = 1e-6;

function sumOfEffects(rows: readonly { effect: Parameters<typeof FightAttributionVO.parseByArr>[0] }[]) {
  return FightAttributionVO.sum(rows.map((row) => FightAttributionVO.parseByArr(row.effect)));
}

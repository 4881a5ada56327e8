/**
 * What talents are worth, from their records and the tables alone: the client and the game's server reckon by it, so
 * that no figure falls back when the server's word arrives.
 */
import { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import { talentRate } from '../building/shopIncome';
import type { SkillConfigRef } from './config/SkillConfigRefMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { skillKindOf } from './skillKinds';
import type { TalentTables } from './TalentTables';
import type { Sources } from './talentSources';

/** As much of a talent's record as its strength depends on. */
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

/** The staff, and what it gives to each of its members; of those on battle only to one who is there, too. */
export interface Team {
  members: ReadonlyMap<number, TalentState>;
  toAll: FightAttributionVO;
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

  // ---- one talent's own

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

  /** The ids of the bonds whose talents are all owned. */
  activeFetters({ talentRefId }: Pick<TalentState, 'talentRefId'>, isOwned: (talentRefId: number) => boolean) {
    const { fettersList } = this.tables.talent(talentRefId) ?? {};
    const ids = fettersList ? fettersList.split(',').map(Number) : [];
    return ids.filter((id) => this.tables.fetter(id)?.condition.every(isOwned));
  }

  /** Of bonds that raise the same attribute the last one counts. */
  fetters(ids: readonly number[]) {
    const set = new FightAttributionVO();
    for (const id of ids) {
      for (const [type, value, ratio = 0] of this.tables.fetter(id)?.effect ?? [])
        set.setValueAndRatio(type, value, ratio);
    }
    return set;
  }

  // ---- what talents lend each other

  /** What one skill of its owner gives to a talent. */
  lent(owner: Pick<TalentState, 'talentRefId'>, row: SkillConfigRef | null | undefined, targetId: number) {
    if (!row) return null;
    const toAll = row.target === TO_ALL && Number(row.targetType.split('_')[0]) === 0 && !row.targetNum;
    const toOwner = row.target === TO_OWNER && owner.talentRefId === targetId;
    return toAll || toOwner ? FightAttributionVO.parseByArr(row.effect) : null;
  }

  /** What the whole staff's skills give to everybody: reckoned once for many talents. */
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

  /** What the skills of the whole staff give to a talent. */
  skills(target: TalentState, { toAll, onBattle }: Team) {
    const own = lendingSkills
      .filter((type) => type !== onBattleSkill || target.onBattle)
      .map((type) => this.skillRow(target, type))
      .filter((row) => row?.target === TO_OWNER)
      .map((row) => this.lent(target, row, target.talentRefId));
    return FightAttributionVO.sum([toAll, target.onBattle ? onBattle : null, ...own]);
  }

  // ---- what a shop has of a talent

  /** So much does one with this operating add to it, in ten-thousandths. */
  inShop(talent: SkilledTalent, operate: number, buildingRefId: number) {
    return (
      talentRate(operate, this.isBestIn(talent, buildingRefId)) +
      this.shopSkill(talent, makeMoneySkill) +
      this.bestSkill(talent, buildingRefId)
    );
  }

  /** What the skill adds that only works where she does best. */
  bestSkill(talent: SkilledTalent, buildingRefId: number) {
    return this.isBestIn(talent, buildingRefId) ? this.shopSkill(talent, buildingSkill) : 0;
  }

  /** Some are at home in every trade. */
  private isBestIn({ talentRefId }: SkilledTalent, buildingRefId: number) {
    return [0, buildingRefId].includes(this.tables.talent(talentRefId)?.recommendBuild ?? -1);
  }

  private shopSkill(talent: SkilledTalent, type: CmdTalentSkillType) {
    const effect = this.skillRow(talent, type)?.effect ?? [];
    return effect.reduce((sum, [, , ratio = 0]) => sum + ratio, 0);
  }

  // ---- what all have of

  /** What the talent book gives for its activated entries. */
  book(entries: Iterable<BookEntry>) {
    return FightAttributionVO.sum([...entries].map((entry) => this.bookEntry(entry)));
  }

  bookEntry({ talentRefId, bookLevel }: BookEntry) {
    return FightAttributionVO.parseByArr(this.starRow(talentRefId, bookLevel)?.bookEffect);
  }

  // ---- all together

  /** The sources that records of talents tell; other features add theirs. */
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

  /** Returns the power of a talent with these attributes, a whole number. */
  power(talent: TalentState, values: FightAttributionVO) {
    const skills = [onBattleSkill, battleSkill].map((type) => this.skillRow(talent, type)?.combat ?? 0);
    return Math.floor(skills[0] + skills[1] + this.weigh(values) + ROUNDING);
  }

  /** What a set of values counts for in power. */
  weigh(values: FightAttributionVO) {
    return this.tables.weights.reduce(
      (sum, { refId, param }) => sum + (values.getFightAttrValue(refId) * param) / 10000,
      0,
    );
  }

  private starRow(talentRefId: number, lv: number) {
    return this.tables.star(this.tables.talent(talentRefId)?.starLvId ?? 0, lv);
  }

  /** A skill that the record doesn't list is at its first level. */
  private skillRow({ talentRefId, skillInfos }: SkilledTalent, type: CmdTalentSkillType) {
    const id = this.tables.talent(talentRefId)?.[skillKindOf(type).column];
    const level = skillInfos.find((skill) => skill.skillType === type)?.level ?? 1;
    return id ? this.tables.skill(id, level) : undefined;
  }
}

/** So that 70 isn't 69 because of a fraction that binary numbers can't hold. */
const ROUNDING = 1e-6;

function sumOfEffects(rows: readonly { effect: Parameters<typeof FightAttributionVO.parseByArr>[0] }[]) {
  return FightAttributionVO.sum(rows.map((row) => FightAttributionVO.parseByArr(row.effect)));
}

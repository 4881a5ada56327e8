/** Data tables of talents (staff members), prepared for the formulas that client and server share. */
import type { ItemRef } from '../../core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { Dictionary } from '../../framework/Dictionary';
import type { AttrSrcParamRef } from './config/AttrSrcParamRefMgr';
import type { FettersSkillRef } from './config/FettersSkillRefMgr';
import type { SkillConfigRef } from './config/SkillConfigRefMgr';
import type { TalentAureoleRef } from './config/TalentAureoleRefMgr';
import type { TalentLevelRef } from './config/TalentLevelRefMgr';
import type { TalentProficiencyRef } from './config/TalentProficiencyRefMgr';
import type { TalentRef } from './config/TalentRefMgr';
import type { TalentStarRef } from './config/TalentStarRefMgr';
import type { TalentTrainingRef } from './config/TalentTrainingRefMgr';

interface Rows {
  TalentRef: TalentRef;
  TalentLevelRef: TalentLevelRef;
  TalentStarRef: TalentStarRef;
  TalentAureoleRef: TalentAureoleRef;
  TalentProficiencyRef: TalentProficiencyRef;
  SkillConfigRef: SkillConfigRef;
  FettersSkillRef: FettersSkillRef;
  AttrSrcParamRef: AttrSrcParamRef;
  ItemRef: ItemRef;
}

const TRAINING = eITEM_TYPE.training;

/** Returns all rows of a data table. The client and the server each have their own function for this. */
export type RowsOf = <Name extends keyof Rows>(table: Name) => readonly Rows[Name][];

export class TalentTables {
  private readonly talents;
  private readonly stars;
  private readonly skills;
  private readonly fetters;
  private readonly levels = Dictionary.create<TalentLevelRef[]>();
  private readonly aureoles = Dictionary.create<TalentAureoleRef[]>();
  readonly potential: readonly TalentProficiencyRef[];
  readonly weights: readonly AttrSrcParamRef[];
  /** Medicines that train talents, the lowest quality first. */
  readonly medicines: readonly ItemRef[];

  constructor(rowsOf: RowsOf) {
    this.talents = index(rowsOf('TalentRef'), (row) => row.talentId);
    for (const row of rowsOf('TalentLevelRef')) this.levels.set2Arr(`${row.refId}_${row.level}`, row);
    this.stars = index(rowsOf('TalentStarRef'), (row) => `${row.refId}_${row.lv}`);
    this.skills = index(rowsOf('SkillConfigRef'), (row) => `${row.id}_${row.level}`);
    this.fetters = index(rowsOf('FettersSkillRef'), (row) => row.id);
    for (const row of rowsOf('TalentAureoleRef')) this.aureoles.set2Arr(`${row.order}_${row.refId}`, row);
    this.potential = rowsOf('TalentProficiencyRef');
    this.weights = rowsOf('AttrSrcParamRef');
    this.medicines = rowsOf('ItemRef')
      .filter((row) => row.type === TRAINING)
      .sort((a, b) => a.order - b.order);
  }

  talent(talentId: number) {
    return this.talents.get(talentId);
  }

  level(refId: number, level: number) {
    return this.levels.get(`${refId}_${level}`)?.at(-1);
  }

  /** Returns how much silver a talent of quality `order` needs to rise from `level` to the next one. */
  levelCost(growingType: number, level: number, order: number) {
    return this.levels.get(`${growingType}_${level}`)?.find((row) => row.order.includes(order))?.cost ?? 0;
  }

  star(refId: number, lv: number) {
    return this.stars.get(`${refId}_${lv}`);
  }

  skill(id: number, level: number) {
    return this.skills.get(`${id}_${level}`);
  }

  fetter(id: number) {
    return this.fetters.get(id);
  }

  /** Returns the ids of the aureoles (光环) that talents of quality `order` have. */
  aureolesOf(order: number): number[] {
    const rows = this.aureoles.values().flat();
    return [...new Set(rows.filter((row) => row.order === order).map((row) => row.refId))];
  }

  /** Returns the data rows of an aureole for talents of quality `order`, one for each level. */
  aureole(order: number, refId: number): readonly TalentAureoleRef[] {
    return this.aureoles.get(`${order}_${refId}`) ?? [];
  }
}

function index<Row>(rows: readonly Row[], keyOf: (row: Row) => number | string) {
  return new Map(rows.map((row) => [keyOf(row), row]));
}

/** Returns the id of a talent's fragments, and how many of them the player needs to get the talent. */
export function fragmentOf({ activeCost }: Pick<TalentRef, 'activeCost'>) {
  if (!activeCost) return null;
  const [, refId, count] = activeCost.split(',')[0].split('_').map(Number);
  return { refId, count };
}

/** Returns the data row that applies at a level. `rows` have to be sorted by level. */
export function trainingRowOf(rows: readonly TalentTrainingRef[] | null | undefined, level: number) {
  return rows?.findLast((row) => row.level <= level) ?? null;
}

/**
 * Data tables of suits: sets of clothes that players collect. A complete suit can be upgraded in levels and in steps
 * (阶, `stage`). Each step allows more levels.
 */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingSuitRef {
  refId: number;
  name: string;
  star: number;
  /** Ids of the suit's main styles (`ClothingStyleRef`), joined by commas. */
  mainStyleRefId: string;
  /** Tab of the suit list that contains the suit: a row of `ClothingSuitTypeRef`. */
  suitTypeRefId: number;
  /** Garments of the suit, in the order in which they are shown. */
  clothingRefIds: number[];
  /** Row of the item table that contains the suit's picture, and links to screens where players get the suit. */
  itemId: number;
  /** Reward for collecting all garments, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Text that tells players how to get the suit. */
  acessDesc: string;
  icon: string;
  /** Note below the list of the suit's attributes, as markup. */
  tip: string;
  order: number;
  /** `refId` of the rows in `ClothingSuitLvRef` that describe the suit's levels. */
  expLevelRefId: number;
  /** Percentage by which this suit raises the income of a suit show (服饰展) whose theme it matches. */
  clothingSuitShowBuff: number;
  /** Percentage by which this suit raises the income of a suit show (服饰展) whose theme it doesn't match. */
  clothingSuitFreeShowBuff: number;
}

/** Bonus on an attribute (`eAttributeType`): `value` is added as points, `ratio` in ten-thousandths. */
export type AttributeEntry = [type: number, value: number, ratio: number];

export interface ClothingSuitLvRef {
  /** Id of a set of levels, which several suits can share. A set has a row for each level, from 0 on. */
  refId: number;
  expLevel: number;
  /** Experience that the suit needs for the next level. */
  exp: number;
  effect: AttributeEntry[];
  /** Upgrade step (阶) that a suit needs before it can reach this level. */
  stage: number;
}

export interface ClothingSuitStageRef {
  /** Id of the suit. Suits are upgraded in steps (阶). Each suit has a row for each step, from 0 on. */
  refId: number;
  stage: number;
  /** Price of the upgrade to the next step, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  effect: AttributeEntry[];
  /** Description of the suit's skill, as markup. Empty if this step neither unlocks nor improves the skill. */
  desc: string;
  /**
   * Shop whose income the suit's skill raises, and by how much in ten-thousandths, such as "3_50". Shop 0 stands for
   * all shops.
   */
  skill: string;
  suitStageScore: number;
}

export interface ClothingSuitAttrRef {
  refId: number;
  minAtk: number[];
  maxAtk: number[];
  minHp: number[];
  maxHp: number[];
  /** Points that the complete suit adds to the wardrobe's score. */
  suitScore: number;
}

export class ClothingSuitRefMgr {
  static get it() {
    return single(this);
  }

  private readonly suits = RefLoader.it.gainDict<ClothingSuitRef>('ClothingSuitRef');
  private readonly all = this.suits.values();
  private readonly levels = RefLoader.it.gainDictArr<ClothingSuitLvRef>('ClothingSuitLvRef', undefined, 'expLevel');
  private readonly stages = RefLoader.it.gainDictArr<ClothingSuitStageRef>('ClothingSuitStageRef', undefined, 'stage');
  private readonly attributes = RefLoader.it.gainDict<ClothingSuitAttrRef>('ClothingSuitAttrRef');

  constructor() {
    // In the data table, some suits have no list of garments yet.
    for (const suit of this.all) suit.clothingRefIds ||= [];
  }

  getClothingSuitRefById(suitId: number) {
    return this.suits.get(suitId);
  }

  getAllRefs() {
    return this.all;
  }

  /** Returns true if the suit can be upgraded to higher steps (阶). */
  canStage(suitId: number) {
    return this.getStageRefs(suitId).length > 1;
  }

  getStageRefs(suitId: number) {
    return this.stages.get(suitId) ?? [];
  }

  /** Returns the suit's data row for a step (阶). If the step is too high, returns the row of the highest step. */
  getStageRef(suitId: number, stage: number) {
    return rowOrLast(this.getStageRefs(suitId), stage);
  }

  /** Returns the data row for a level. If the level is too high, returns the row of the highest level. */
  getLvRef(expLevelRefId: number, level: number) {
    return rowOrLast(this.levels.get(expLevelRefId) ?? [], level);
  }

  /** Returns the highest level that a suit can reach before it is upgraded to the next step (阶). */
  getLvMax(expLevelRefId: number, stage: number) {
    const open = (this.levels.get(expLevelRefId) ?? []).filter((row) => row.stage <= stage);
    return open.length ? open[open.length - 1].expLevel : 0;
  }

  getAttrRef(suitId: number) {
    return this.attributes.get(suitId);
  }

  /** Returns the suit that consists of exactly these clothes, in any order. */
  toSuitRef(clothingRefIds: readonly number[]) {
    const worn = new Set(clothingRefIds);
    if (!worn.size) return undefined;
    return this.all.find(
      ({ clothingRefIds: pieces }) => pieces.length === worn.size && pieces.every((piece) => worn.has(piece)),
    );
  }
}

function rowOrLast<Row>(rows: readonly Row[], index: number): Row | undefined {
  return rows[Math.min(index, rows.length - 1)];
}

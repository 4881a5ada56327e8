/**
 * Data tables of suits: sets of clothes that players collect. A complete suit rises in levels; each new stage allows
 * more levels.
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
  /** Item with the suit's picture and the places where players get it. */
  itemId: number;
  /** Reward for collecting all garments, as an item string. */
  reward: string;
  /** Text that tells players how to get the suit. */
  acessDesc: string;
  icon: string;
  /** Note below the list of the suit's attributes, as markup. */
  tip: string;
  order: number;
  /** `refId` of the rows in `ClothingSuitLvRef` that describe the suit's levels. */
  expLevelRefId: number;
  /** Bonus on the suit's income in the suit show if the suit matches the theme, in per cent. */
  clothingSuitShowBuff: number;
  /** Bonus on the suit's income in the suit show if the suit doesn't match the theme, in per cent. */
  clothingSuitFreeShowBuff: number;
}

/** Attribute (`eAttributeType`), the points that it gains, and its relative gain in ten-thousandths. */
export type AttributeEntry = [type: number, value: number, ratio: number];

export interface ClothingSuitLvRef {
  /** Id of a series of levels, which several suits can share. Its rows are in the order of the levels, from 0 on. */
  refId: number;
  expLevel: number;
  /** Experience that the suit needs for the next level. */
  exp: number;
  effect: AttributeEntry[];
  /** Lowest stage at which a suit can reach this level. */
  stage: number;
}

export interface ClothingSuitStageRef {
  /** Id of the suit. Its rows are in the order of the stages, from 0 on. */
  refId: number;
  stage: number;
  /** Price of the next stage, as an item string. */
  cost: string;
  effect: AttributeEntry[];
  /** Description of the suit's skill, as markup. Empty if this stage neither unlocks nor improves the skill. */
  desc: string;
  /** Player's shop and the rise of its income in ten-thousandths, such as "3_50". Shop 0 stands for all shops. */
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
  private readonly levels = RefLoader.it.gainDictArr<ClothingSuitLvRef>('ClothingSuitLvRef');
  private readonly stages = RefLoader.it.gainDictArr<ClothingSuitStageRef>('ClothingSuitStageRef');
  private readonly attributes = RefLoader.it.gainDict<ClothingSuitAttrRef>('ClothingSuitAttrRef');

  constructor() {
    // The list is missing if the suit's garments aren't in the data table yet.
    for (const suit of this.all) suit.clothingRefIds ||= [];
  }

  getClothingSuitRefById(suitId: number) {
    return this.suits.get(suitId);
  }

  getAllRefs() {
    return this.all;
  }

  /** Returns true if the suit can be raised to higher stages. */
  canStage(suitId: number) {
    return this.getStageRefs(suitId).length > 1;
  }

  getStageRefs(suitId: number) {
    return this.stages.get(suitId) ?? [];
  }

  /** Returns the last row if the stage is too high. Callers recognise the highest stage by that. */
  getStageRef(suitId: number, stage: number) {
    return rowOrLast(this.getStageRefs(suitId), stage);
  }

  /** Returns the last row if the level is too high. Callers recognise the highest level by that. */
  getLvRef(expLevelRefId: number, level: number) {
    return rowOrLast(this.levels.get(expLevelRefId) ?? [], level);
  }

  /** Returns the highest level that a suit can reach at this stage. */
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

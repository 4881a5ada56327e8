/** The suits: named sets of clothes, with the levels and stages to which they can be raised. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingSuitRef {
  refId: number;
  name: string;
  star: number;
  /** Ids of its styles, joined by commas. */
  mainStyleRefId: string;
  /** The tab of the suit list, a row of `ClothingSuitTypeRef`. */
  suitTypeRefId: number;
  /** The pieces in the order in which they are shown. */
  clothingRefIds: number[];
  /** The item that stands for the suit. */
  itemId: number;
  /** For collecting all pieces, as an item string. */
  reward: string;
  /** How the suit is obtained. */
  acessDesc: string;
  icon: string;
  /** A note at the foot of the suit's attributes, as markup. */
  tip: string;
  order: number;
  /** The curve of levels that the suit follows. */
  expLevelRefId: number;
  /** The bonuses in the suit show, in per cent. */
  clothingSuitShowBuff: number;
  clothingSuitFreeShowBuff: number;
}

/** An attribute's type, its value and its ratio. */
export type AttributeEntry = [type: number, value: number, ratio: number];

export interface ClothingSuitLvRef {
  /** The curve; its rows stand in rising order from level 0. */
  refId: number;
  expLevel: number;
  /** The experience that leads to the next level. */
  exp: number;
  effect: AttributeEntry[];
  /** The stage from which a suit may reach this level. */
  stage: number;
}

export interface ClothingSuitStageRef {
  /** The suit; its rows stand in rising order from stage 0. */
  refId: number;
  stage: number;
  /** Of the next stage, as an item string. */
  cost: string;
  effect: AttributeEntry[];
  /** The skill in words, as markup, on the stages that unlock or raise it. */
  desc: string;
  /** A building (0 all shops) and the rise of its income in hundredths of a per cent, joined by "_". */
  skill: string;
  suitStageScore: number;
}

export interface ClothingSuitAttrRef {
  refId: number;
  minAtk: number[];
  maxAtk: number[];
  minHp: number[];
  maxHp: number[];
  /** What owning the suit adds to the wardrobe's score. */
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
    // A suit may be in the table before its pieces are.
    for (const suit of this.all) suit.clothingRefIds ||= [];
  }

  getClothingSuitRefById(suitId: number) {
    return this.suits.get(suitId);
  }

  getAllRefs() {
    return this.all;
  }

  /** Whether the suit has stages to rise to. */
  canStage(suitId: number) {
    return this.getStageRefs(suitId).length > 1;
  }

  getStageRefs(suitId: number) {
    return this.stages.get(suitId) ?? [];
  }

  /** Past the last stage the last row: that is how callers see the top. */
  getStageRef(suitId: number, stage: number) {
    return rowOrLast(this.getStageRefs(suitId), stage);
  }

  /** Past the last level the last row, as for stages. */
  getLvRef(expLevelRefId: number, level: number) {
    return rowOrLast(this.levels.get(expLevelRefId) ?? [], level);
  }

  /** The highest level of a curve at a stage. */
  getLvMax(expLevelRefId: number, stage: number) {
    const open = (this.levels.get(expLevelRefId) ?? []).filter((row) => row.stage <= stage);
    return open.length ? open[open.length - 1].expLevel : 0;
  }

  getAttrRef(suitId: number) {
    return this.attributes.get(suitId);
  }

  /** The suit whose pieces these clothes are, in any order. */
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

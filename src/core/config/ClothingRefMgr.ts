/** Data tables of clothes: each garment, and its score and attributes at each level. */
import type { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { bbLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';
import { type ByStyle, valueIn } from './styleFields';

export interface ClothingRef extends ByStyle<'styleValue'> {
  /** Id of the garment and of its item. */
  refId: number;
  name: string;
  /** Type of clothing, such as skirt: a row of `ClothingTypeRef`. */
  typeRefId: number;
  /** Ids of the garment's labels (`ClothingLabelRef`), joined by commas. */
  labelRefId: string;
  /** Ids of the garment's main styles (`ClothingStyleRef`), joined by commas. */
  mainStyleRefId: string;
  /** `refId` of the rows in `ClothingAttrRef` that describe the garment's levels. */
  clothingAttrRefId: number;
  /** Zoom for a close look at the garment, as "x_y_scale". If empty, the zoom of its type is used. */
  focusConfig: string;
  /** 1 for underwear, which the wardrobe doesn't list. */
  baseClothes: number;
  /** Suit that contains the garment; 0 if none does. */
  suitRefId: number;
  /** File name in `ui/bg/` of the background that is shown with the garment; empty if it has none. */
  bg: string;
}

/** Score and attributes of garments at one level. The first number of each list is the attribute's value. */
export interface ClothingAttrRef {
  refId: number;
  /** Level from 0 on. Rows with the same `refId` are in the order of their levels. */
  level: number;
  score: number;
  operate: number[];
  minAtk: number[];
  maxAtk: number[];
  minHp: number[];
  maxHp: number[];
}

export class ClothingRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingRef>('ClothingRef');
  private readonly all = this.rows.values();
  private readonly levels: Dictionary<ClothingAttrRef[]> = RefLoader.it.gainDictArr<ClothingAttrRef>('ClothingAttrRef');

  getClothingRefById(refId: number) {
    const row = this.rows.get(refId);
    if (!row) bbLog.error(`ClothingRef找不到配置 服装ID:${refId}`);
    return row;
  }

  /** Returns the array that this class uses itself: copy it before you sort or change it. */
  getAllRefs() {
    return this.all;
  }

  getClothingAttrRef(setId: number, level: number) {
    const row = this.levels.get(setId)?.find((row) => row.level === level);
    if (!row) bbLog.error(`clothingAttrRef找不到配置 属性ID:${setId}等级:${level}`);
    return row;
  }

  getClothingMaxLevel(setId: number) {
    return this.getClothingMaxLevelRef(setId)?.level;
  }

  getClothingMaxLevelRef(setId: number) {
    return this.levels.get(setId)?.at(-1);
  }

  /** Returns a garment's value in a style, or undefined if it has none. */
  getStyleValue(refId: number, styleId: number) {
    const row = this.getClothingRefById(refId);
    return row ? valueIn(row, 'styleValue', styleId) : undefined;
  }
}

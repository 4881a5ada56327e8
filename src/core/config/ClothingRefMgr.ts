/** Data tables of clothes: each garment, and its score and attributes at each level. */
import type { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { bbLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';
import { type ByStyle, valueIn } from './styleFields';

export interface ClothingRef extends ByStyle<'styleValue'> {
  /** Id of the garment. The item for the garment has the same id. */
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
  /**
   * Part of the character on which the screen zooms in to show the garment, as "x_y_scale". If empty, the garment's
   * type decides.
   */
  focusConfig: string;
  /** 1 for underwear, which the wardrobe doesn't list. */
  baseClothes: number;
  /** Id of the suit that contains the garment; 0 if none does. */
  suitRefId: number;
  /** File name in `ui/bg/` of the background that is shown with the garment; empty if it has none. */
  bg: string;
}

/**
 * Score and attributes of garments at one level. In lists such as `operate`, only the first number is used: the
 * attribute's value.
 */
export interface ClothingAttrRef {
  refId: number;
  /** Level of the garment, from 0 on. */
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
  private readonly levels: Dictionary<ClothingAttrRef[]> = RefLoader.it.gainDictArr<ClothingAttrRef>(
    'ClothingAttrRef',
    undefined,
    'level',
  );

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

  /** Returns the garment's points for a style, or undefined if the garment doesn't have this style. */
  getStyleValue(refId: number, styleId: number) {
    const row = this.getClothingRefById(refId);
    return row ? valueIn(row, 'styleValue', styleId) : undefined;
  }
}

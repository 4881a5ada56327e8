/** The garments, and what each is worth at its levels. */
import type { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { bbLog } from '../../runtime/log/loggers';
import { RefLoader } from './RefLoader';
import { type ByStyle, valueIn } from './styleFields';

export interface ClothingRef extends ByStyle<'styleValue'> {
  /** The item's id as well. */
  refId: number;
  name: string;
  /** A row of `ClothingTypeRef`. */
  typeRefId: number;
  /** Ids joined by commas, like the main styles. */
  labelRefId: string;
  mainStyleRefId: string;
  /** The set of its rows in `ClothingAttrRef`. */
  clothingAttrRefId: number;
  /** Where the figure is zoomed to show it, "x_y_scale"; empty for its type's own. */
  focusConfig: string;
  /** 1 for what lists leave out. */
  baseClothes: number;
  /** 0 for none. */
  suitRefId: number;
  /** The name of a background of its own in `ui/bg/`, or empty. */
  bg: string;
}

export interface ClothingAttrRef {
  refId: number;
  /** From 0; a set's rows stand in rising order. */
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

  /** The list itself: copy it before changing it. */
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

  /** By the style's own id, in whichever field it stands. */
  getStyleValue(refId: number, styleId: number) {
    const row = this.getClothingRefById(refId);
    return row ? valueIn(row, 'styleValue', styleId) : undefined;
  }
}

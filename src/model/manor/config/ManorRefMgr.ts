/** The manor's tables: rooms, furniture with its types and suits, formulas, and what collecting gives. */
import type { OpenCondition } from '../../../core/config/FunctionOpenRefMgr';
import { RefLoader } from '../../../core/config/RefLoader';
import type { Dictionary } from '../../../framework/Dictionary';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface HomeAreaRef {
  /** From 1 on, without a gap. */
  area: number;
  name: string;
  /** What comes with the room. */
  unlockReward: string;
  /** Its cells: "12_12". */
  region: string;
  condition: readonly OpenCondition[];
  cost: string;
  icon: string;
  desc: string;
  lockDesc: string;
  iconMask: string;
}

export interface FurnitureRef {
  /** Also its item's. */
  refId: number;
  name: string;
  type: number;
  prosperity: number;
  /** Rooms where it may be, joined by "#"; a single one may be a number. */
  areaRange: string | number;
  /** Whether the handbook marks it as new. */
  isShow: boolean;
  /** Its quality, 1 to 5. */
  order: number;
  /** 0 for what belongs to no suit. */
  suitRefId: number;
  /** In cells. */
  gridWidth: number;
  gridHeight: number;
  /** How far its picture rises above its floor, or its cells on a wall. */
  tall: number;
  isOnWall: boolean;
  icon: string;
  iconUP: string;
  /** Of walls, one for each shape, joined by "#". */
  iconWall: string;
}

export interface FurnitureTypeRef {
  refId: number;
  /** The parent type, with its name. */
  type: number;
  name2: string;
  name: string;
  icon: string;
}

export interface FurnitureSuitRef {
  refId: number;
  name: string;
  icon: string;
  furnitureRefIds: string;
}

/** Value and ratio in ten-thousandths. */
type Raise = readonly [value: number, ratio: number];

export interface FurnitureEffectRef {
  suitRefId: number;
  /** So many pieces of the suit are needed. */
  count: number;
  minAtk: Raise;
  maxAtk: Raise;
  minHp: Raise;
  maxHp: Raise;
  desc: string;
}

export interface FurnitureFormulaRef {
  refId: number;
  furnitureRefId: number;
  unlockCost: string;
  /** Of making one. */
  cost: string;
}

export interface FurnitureCollectRef {
  quality: number;
  name: string;
  desc: string;
  effect: readonly EffectRow[];
}

/** A layout that shows what can be made of a room. */
export interface ManorLayoutRef {
  refId: number;
  area: number;
  /** The suit that it shows, 0 for a mixture. */
  suitRefId: number;
  name: string;
  layout: string;
}

export class ManorRefMgr {
  static get it() {
    return single(this);
  }

  private readonly areas = RefLoader.it.gainDict<HomeAreaRef>('HomeAreaRef', '${area}');
  private readonly furniture = RefLoader.it.gainDict<FurnitureRef>('FurnitureRef');
  private readonly types = RefLoader.it.gainDict<FurnitureTypeRef>('FurnitureTypeRef');
  private readonly suits = RefLoader.it.gainDict<FurnitureSuitRef>('FurnitureSuitRef');
  private readonly effects = RefLoader.it.gainDictArr<FurnitureEffectRef>('FurnitureEffectRef', '${suitRefId}');
  private readonly formulas: Dictionary<FurnitureFormulaRef> = RefLoader.it.gainDict(
    'FurnitureFormulaRef',
    '${furnitureRefId}',
  );
  private readonly collects = RefLoader.it.gainDict<FurnitureCollectRef>('FurnitureCollectRef', '${quality}');
  private readonly layouts = RefLoader.it.gainDict<ManorLayoutRef>('ManorLayoutRef');

  getHomeAreaRefs() {
    return this.areas.values();
  }

  getHomeAreaRef(areaId: number) {
    return this.areas.get(areaId);
  }

  getFurnitureRefs() {
    return this.furniture.values();
  }

  getFurnitureRefById(refId: number) {
    return this.furniture.get(refId);
  }

  getfurnitureTypeRefs() {
    return this.types.values();
  }

  getFurnitureTypeRefById(refId: number) {
    return this.types.get(refId);
  }

  getFurnitureSuitRefs() {
    return this.suits.values();
  }

  getFurnitureSuitRefById(refId: number) {
    return this.suits.get(refId);
  }

  getFurnitureEffectRefsById(suitRefId: number) {
    return this.effects.get(suitRefId) ?? [];
  }

  getFurnitureEffectRef(suitRefId: number, count: number) {
    return this.getFurnitureEffectRefsById(suitRefId).find((row) => row.count === count);
  }

  getFormulaRefs() {
    return this.formulas.values();
  }

  getFormulaRef(furnitureRefId: number) {
    return this.formulas.get(furnitureRefId);
  }

  getCanMakeFurnitureRefs() {
    return this.getFurnitureRefs().filter(({ refId }) => this.formulas.get(refId));
  }

  getCollectKeys() {
    return this.collects.values().map(({ quality }) => quality);
  }

  getCollectRef(quality: number) {
    return this.collects.get(quality);
  }

  getLayoutRefs() {
    return this.layouts.values();
  }
}

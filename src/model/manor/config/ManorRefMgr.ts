/** Data tables of the manor (家园): rooms, furniture, furniture suits, and bonuses for collecting them. */
import type { OpenCondition } from '../../../core/config/FunctionOpenRefMgr';
import { RefLoader } from '../../../core/config/RefLoader';
import type { Dictionary } from '../../../framework/Dictionary';
import { single } from '../../../framework/single';
import type { EffectRow } from '../../talent/FightAttributionVO';

export interface HomeAreaRef {
  /** Id of the room. The ids count up from 1 without a gap. */
  area: number;
  name: string;
  /** Furniture that the player gets with the room. For example, "1_420101_2" means two pieces of item 420101. */
  unlockReward: string;
  /** Width and depth in cells, such as "12_12". */
  region: string;
  condition: readonly OpenCondition[];
  cost: string;
  icon: string;
  desc: string;
  lockDesc: string;
  iconMask: string;
}

export interface FurnitureRef {
  /** Id of the piece of furniture. The piece is also an item, with the same id. */
  refId: number;
  name: string;
  type: number;
  prosperity: number;
  /** Ids of the rooms where the piece may be, joined by "#". A single id may be a number. */
  areaRange: string | number;
  /** True if the furniture handbook lists this piece. */
  isShow: boolean;
  /** Quality from 1 to 5. */
  order: number;
  /** Id of the furniture suit, or 0 if the piece belongs to none. */
  suitRefId: number;
  /** Width in cells. */
  gridWidth: number;
  /** Depth in cells, or height in cells if the piece hangs on a wall. */
  gridHeight: number;
  /** How far the picture rises above the cells that the piece covers, in layout pixels. Rugs have 0. */
  tall: number;
  isOnWall: boolean;
  icon: string;
  /** File name of an extra picture: the upper part of a gate, or the corner of an outer wall. Otherwise empty. */
  iconUP: string;
  /**
   * File names of a wall's pictures, joined by "#". Walls of rooms have a picture for each `EWallType`. For an outer
   * wall, this is only the picture of its door.
   */
  iconWall: string;
}

export interface FurnitureTypeRef {
  refId: number;
  /** Id of the parent type, which is a group of furniture types. */
  type: number;
  /** Name of the larger group to which this furniture type belongs, such as wall decorations. */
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

/** Bonus for an attribute: a fixed value, and a ratio in ten-thousandths. */
type Raise = readonly [value: number, ratio: number];

export interface FurnitureEffectRef {
  suitRefId: number;
  /** How many pieces of the suit the player needs for this bonus. */
  count: number;
  minAtk: Raise;
  maxAtk: Raise;
  minHp: Raise;
  maxHp: Raise;
  desc: string;
}

/** Recipe for a piece of furniture. The player has to unlock it before they can make the piece. */
export interface FurnitureFormulaRef {
  refId: number;
  furnitureRefId: number;
  unlockCost: string;
  /** Price for making one piece of furniture. */
  cost: string;
}

/** Bonus for collecting furniture of a certain quality. */
export interface FurnitureCollectRef {
  quality: number;
  name: string;
  desc: string;
  effect: readonly EffectRow[];
}

/** Sample of how a room can be furnished. */
export interface ManorLayoutRef {
  refId: number;
  area: number;
  /** Id of the furniture suit that the sample room shows, or 0 if its furniture comes from several suits. */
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
  private readonly effects = RefLoader.it.gainDictArr<FurnitureEffectRef>(
    'FurnitureEffectRef',
    '${suitRefId}',
    'count',
  );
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

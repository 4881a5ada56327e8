/** The zodiac board: signs with a board for each country, whose points raise that country's talents. */
import { RefLoader } from '../../core/config/RefLoader';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';
import { ZodiacVO } from './ZodiacVO';

export interface ZodiacRef {
  /** Signs follow each other without gaps. */
  refId: number;
  /** Shown up to its first "·". */
  name: string;
  /** 1 for the signs of the palaces, else those of the beasts. */
  type: number;
  icon: string;
  /** How many boards of the sign before must be complete. */
  unlock: number;
}

export interface ZodiacCountryRef {
  refId: number;
  zodiacId: number;
  country: number;
  icon: string;
}

export interface ZodiacPointRef {
  /** The board. */
  refId: number;
  pointRefId: number;
  name: string;
  type: number;
  pos: [x: number, y: number];
  /** "point_level" that comes before it; point 0 asks for nothing. */
  prePointLevel: string;
  /** The first is where the line from this point leads. */
  nextPointRefId: number[];
  effectId: number;
}

export interface ZodiacPointEffectRef {
  /** The `effectId` of points. */
  refId: number;
  level: number;
  /** All that this level gives. */
  effect: EffectRow[];
  /** What leads to the next level, as an item string; empty at the last. */
  cost: string;
}

export class ZodiacMgr {
  static get it() {
    return single(this);
  }

  private readonly signs = RefLoader.it.gainDict<ZodiacRef>('ZodiacRef');
  private readonly boards = RefLoader.it.gainDict<ZodiacCountryRef>('ZodiacCountryRef');
  private readonly points = RefLoader.it.gainDict<ZodiacPointRef>('ZodiacPointRef', '${refId}_${pointRefId}');
  private readonly effects = RefLoader.it.gainDict<ZodiacPointEffectRef>('ZodiacPointEffectRef', '${refId}_${level}');
  private readonly pointsOf = RefLoader.it.formatRefD1(this.points.values(), 'refId', true);

  private readonly levels = new Map<string, number>();
  private records: Dictionary<ZodiacVO> | null = null;

  getZodiacRef(zodiacId: number) {
    return this.signs.get(zodiacId);
  }

  get zodiacRefs() {
    return this.signs.values();
  }

  getZodiacCountryRef(boardId: number) {
    return this.boards.get(boardId);
  }

  getZodiacPointRef(boardId: number, pointId: number) {
    return this.points.get(`${boardId}_${pointId}`);
  }

  getZodiacPointEffectRef(effectId: number, level: number) {
    return this.effects.get(`${effectId}_${level}`);
  }

  getZodiacPointRefs(boardId: number) {
    return this.pointsOf.get(boardId);
  }

  updatePointLevel(boardId: number, pointId: number, level: number) {
    this.levels.set(`${boardId}_${pointId}`, level);
  }

  getPointLevel(boardId: number, pointId: number) {
    return this.levels.get(`${boardId}_${pointId}`) ?? 0;
  }

  /** The boards by their id. */
  get zodiacDic(): Dictionary<ZodiacVO> {
    if (!this.records) {
      this.records = Dictionary.create<ZodiacVO>();
      for (const row of this.boards.values()) this.records.set(row.refId, new ZodiacVO(row));
    }
    return this.records;
  }

  getZodiacCompleteCount(zodiacId: number) {
    return this.zodiacDic.values().filter((board) => board.zodiacId === zodiacId && board.isComplete).length;
  }

  /** Empty when the sign is open. */
  getZodiacUnLockTips(zodiacId: number): string {
    const sign = this.getZodiacRef(zodiacId);
    if (!sign?.unlock) return '';
    const missing = sign.unlock - this.getZodiacCompleteCount(zodiacId - 1);
    return missing > 0
      ? StringUtil.format(Lang.c68, missing, this.getZodiacRef(zodiacId - 1)?.name ?? '', sign.name)
      : '';
  }

  /** What comes before the point has been raised far enough. */
  getPointCanUp(boardId: number, pointId: number) {
    const row = this.getZodiacPointRef(boardId, pointId);
    if (!row) return false;
    const [before, level] = row.prePointLevel.split('_').map(Number);
    return !(before > 0) || this.getPointLevel(boardId, before) >= level;
  }

  /** What the boards of a country give, or all for 0. */
  getAttribute(country = 0) {
    return FightAttributionVO.sum(this.boardsOf(country).map((board) => board.totalAttr));
  }

  /** What they can give at most. */
  getTenAttribute(country = 0) {
    return FightAttributionVO.sum(this.boardsOf(country).map((board) => board.oneAttr));
  }

  clear() {
    this.records = null;
    this.levels.clear();
  }

  private boardsOf(country: number) {
    return this.zodiacDic.values().filter((board) => !country || board.country === country);
  }
}

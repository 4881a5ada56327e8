/**
 * Data tables of the zodiac (生肖守护), and the levels that the player has reached in it.
 * Each sign has a skill tree for every country. Its upgrades strengthen the talents (staff members) from that country.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { Lang } from '../../core/text/Lang';
import { StringUtil } from '../../core/util/StringUtil';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { type EffectRow, FightAttributionVO } from '../talent/FightAttributionVO';
import { ZodiacVO } from './ZodiacVO';

export interface ZodiacRef {
  /** Ids have no gaps: the previous sign has the id `refId - 1`. */
  refId: number;
  /** Name of the sign, such as "子鼠·守仓". Screens show only the part before the "·". */
  name: string;
  /** Label that the screen shows with the sign: 宫 (palace) for 1, 生 (animal) for any other number. */
  type: number;
  icon: string;
  /** How many skill trees of the previous zodiac sign the player must complete to unlock this sign. */
  unlock: number;
}

export interface ZodiacCountryRef {
  refId: number;
  zodiacId: number;
  country: number;
  icon: string;
}

export interface ZodiacPointRef {
  /** Id of the skill tree (`ZodiacCountryRef`) to which this point belongs. */
  refId: number;
  pointRefId: number;
  name: string;
  type: number;
  pos: [x: number, y: number];
  /**
   * Condition for upgrading this point. "1_3" means that point 1 must have level 3, "0_0" that there is no condition.
   */
  prePointLevel: string;
  /** Ids of the points that come after this one in the skill tree. The screen draws a line to the first of them. */
  nextPointRefId: number[];
  effectId: number;
}

export interface ZodiacPointEffectRef {
  /** Id of the effect, used in `ZodiacPointRef.effectId`. */
  refId: number;
  level: number;
  /** All attributes that a point of the skill tree adds at this level. Those of lower levels are included. */
  effect: EffectRow[];
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. Empty at the last level. */
  cost: string;
}

export class ZodiacMgr {
  static get it() {
    return single(this);
  }

  private readonly signs = RefLoader.it.gainDict<ZodiacRef>('ZodiacRef', undefined, (a, b) => a.refId - b.refId);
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

  /** The skill trees of all zodiac signs, by their ids (`ZodiacCountryRef.refId`). */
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

  /** Returns how to unlock a sign, or an empty text if it's unlocked. */
  getZodiacUnLockTips(zodiacId: number): string {
    const sign = this.getZodiacRef(zodiacId);
    if (!sign?.unlock) return '';
    const missing = sign.unlock - this.getZodiacCompleteCount(zodiacId - 1);
    return missing > 0
      ? StringUtil.format(Lang.c68, missing, this.getZodiacRef(zodiacId - 1)?.name ?? '', sign.name)
      : '';
  }

  /** Returns true if the previous point of the skill tree has the level that this point requires (`prePointLevel`). */
  getPointCanUp(boardId: number, pointId: number) {
    const row = this.getZodiacPointRef(boardId, pointId);
    if (!row) return false;
    const [before, level] = row.prePointLevel.split('_').map(Number);
    return !(before > 0) || this.getPointLevel(boardId, before) >= level;
  }

  /** Returns the attributes that a country's skill trees add at their current levels. Country 0 means all countries. */
  getAttribute(country = 0) {
    return FightAttributionVO.sum(this.boardsOf(country).map((board) => board.totalAttr));
  }

  /** Returns the attributes that a country's skill trees add when fully upgraded. Country 0 means all countries. */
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

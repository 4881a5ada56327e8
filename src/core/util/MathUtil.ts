/** Helpers for numbers: short texts for large numbers, random numbers, points and angles. */
import { Lang } from '../text/Lang';
import { type Long, longToNumber } from './longToNumber';

export interface Point {
  x: number;
  y: number;
}

/** Number that is shortened with a unit, such as 12.3万. */
interface Short {
  /** The number without its decimals, such as 12 for 12.3万. */
  whole: number;
  text: string;
  unit: string;
}

const TEN_THOUSAND = 1e4;

export class MathUtil {
  /**
   * Shortens a number and drops its sign: -123456 gives "12.3万" (万 is 10,000). Cuts decimals instead of rounding, and
   * shows none from "1000万" on.
   */
  static brief(value: Long, decimals = 1, underscore = false): string {
    const { whole, text, unit } = shorten(Math.abs(floor(value)), decimals, 1e5);
    const shown = whole >= 1000 ? String(whole) : text;
    return shown + (underscore && unit ? '_' : '') + unit;
  }

  /** Shortens a number, and keeps its sign: -12345678 gives "-1234.5万". */
  static activityBrief(value: Long, decimals = 1): string {
    const { text, unit } = shorten(floor(value), decimals, 1e5);
    return text + unit;
  }

  /** Shortens numbers from 10,000 on, and drops their sign: -99999 gives "9.9万". */
  static briefByShop(value: Long, decimals = 1): string {
    const { text, unit } = shorten(Math.abs(floor(value)), decimals, TEN_THOUSAND);
    return text + unit;
  }

  /** Rounds a number to at most `decimals` decimals. */
  static toFixed(value: number, decimals = 0): number {
    return Number(value.toFixed(decimals));
  }

  /** Formats a fraction as a percentage: 0.05 gives "5%". A whole number is a percentage already: 5 gives "5%", too. */
  static toShortPercent(value: number | string): string {
    const number = Number(value);
    const text = Number.isNaN(number) || Number.isInteger(number) ? String(value) : (100 * number).toFixed(2);
    return (text.includes('%') ? text : `${text}%`).replace('.00', '');
  }

  static distance(x1: number, y1: number, x2: number, y2: number) {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  static distanceSquare(x1: number, y1: number, x2: number, y2: number) {
    return (x2 - x1) ** 2 + (y2 - y1) ** 2;
  }

  static pMult(point: Point, factor: number): Point {
    return { x: point.x * factor, y: point.y * factor };
  }

  static pDot(a: Point, b: Point) {
    return a.x * b.x + a.y * b.y;
  }

  static pLengthSQ(point: Point) {
    return MathUtil.pDot(point, point);
  }

  static pLength(point: Point) {
    return Math.sqrt(MathUtil.pLengthSQ(point));
  }

  static pNormalize(point: Point): Point {
    return MathUtil.pMult(point, 1 / MathUtil.pLength(point));
  }

  static pSub(a: Point, b: Point): Point {
    return { x: a.x - b.x, y: a.y - b.y };
  }

  static pAdd(a: Point, b: Point): Point {
    return { x: a.x + b.x, y: a.y + b.y };
  }

  static pDistance(a: Point, b: Point) {
    return MathUtil.pLength(MathUtil.pSub(a, b));
  }

  static random(min: number, max: number) {
    return min + Math.random() * (max - min);
  }

  /** Returns a random whole number from min to max. Min and max are only half as likely as the numbers between them. */
  static randomInt(min: number, max: number) {
    return Math.round(MathUtil.random(min, max));
  }

  /** Returns a random value of an enumeration whose values are numbers. */
  static randomEnum(enumeration: object): number {
    const values = Object.keys(enumeration).filter((key) => /^-?\d+$/.test(key));
    return Number(values[Math.floor(Math.random() * values.length)]);
  }

  /** Returns a copy without duplicates. */
  static filterArray<T>(list: readonly T[]): T[] {
    return [...new Set(list)];
  }

  /** Returns the direction from a to b in degrees, or in radians if `scale` is `Math.PI`. */
  static getAngle3(a: Point, b: Point, scale = 180) {
    return (Math.atan2(b.y - a.y, b.x - a.x) * scale) / Math.PI;
  }

  static isInteger(value: number) {
    return Number.isInteger(value);
  }

  /** Returns true if the text is a single digit. */
  static isNumber(text: string) {
    return /^\d$/.test(text);
  }

  /** Returns true if the text contains a Chinese character. */
  static isChinese(text: string) {
    return /[\u4e00-\u9fa5]/.test(text);
  }

  static clamp(value: number, min: number, max: number) {
    return value >= max ? max : Math.max(value, min);
  }

  /** Returns a number whose sign shows on which side of the line through a and b the point is. 0 means on the line. */
  static getPointSide(point: Point, a: Point, b: Point) {
    return -((point.x - b.x) * (a.y - b.y) - (point.y - b.y) * (a.x - b.x));
  }

  static equalsAry(a: readonly unknown[], b: readonly unknown[]) {
    return a.length === b.length && a.every((value, index) => value === b[index]);
  }
}

function floor(value: Long) {
  return Math.floor(longToNumber(value));
}

function shorten(value: number, decimals: number, tenThousandsFrom: number): Short {
  const size = Math.abs(value);
  const [divisor, unit] = unitOf(size, tenThousandsFrom);
  const quotient = value / divisor;
  return { whole: Math.trunc(quotient), text: cut(quotient, decimals), unit };
}

function unitOf(size: number, tenThousandsFrom: number): [number, string] {
  if (size >= 1e16) return [1e16, Lang.p900];
  if (size >= 1e12) return [1e12, Lang.p901];
  if (size >= 1e8) return [1e8, Lang.p902];
  if (size >= tenThousandsFrom) return [TEN_THOUSAND, Lang.p903];
  return [1, ''];
}

/** Cuts off decimals instead of rounding. If only zeros are left after the point, cuts them off, too. */
function cut(value: number, decimals: number): string {
  const text = String(value);
  const point = text.indexOf('.');
  if (point < 0) return text;
  return text.slice(0, point + 1 + decimals).replace(/\.0*$/, '');
}

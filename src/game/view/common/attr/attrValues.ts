/** Sums the bonuses of an attribute's sources. */
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';

/** From one source: [least] or [least, most]. */
export type AttrValue = readonly [min: number, max?: number];
/** By the source's key. */
export type AttrGroup = Readonly<Record<string, AttrValue>>;

export enum AttrGroupIndex {
  Base = 0,
  Percent = 1,
  Extra = 2,
}

export function sumOf(group: AttrGroup | undefined): [min: number, max: number] {
  let [min, max] = [0, 0];
  for (const [least, most = 0] of Object.values(group ?? {})) {
    min += least;
    max += most;
  }
  return [min, max];
}

/** The base, raised by the percentages, then the extras on top. */
export function totalOf([base, percent, extra]: readonly AttrGroup[]): [min: number, max: number] {
  const [factors, extras] = [sumOf(percent), sumOf(extra)];
  return sumOf(base).map((value, index) => value * (1 + factors[index]) + extras[index]) as [number, number];
}

/** "150-260", or one number; percentages are fractions. */
export function rangeText([min, max]: readonly [number, number], isPercent = false): string {
  const text = (value: number) => TextFormatUtil.brief(isPercent ? value * 100 : value) + (isPercent ? '%' : '');
  return max ? `${text(min)}-${text(max)}` : text(min);
}

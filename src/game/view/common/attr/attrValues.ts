/** Adds up the values that an attribute gets from its sources, such as levels and stars. */
import { TextFormatUtil } from '../../../../core/util/TextFormatUtil';

/** Value from one source of an attribute. The maximum is missing if the value is a single number, not a range. */
export type AttrValue = readonly [min: number, max?: number];
/** Values that an attribute gets from several sources, by the name of the source. */
export type AttrGroup = Readonly<Record<string, AttrValue>>;

/** Groups of an attribute's values. `totalOf` expects them in this order. */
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

/** Raises the base values by the percentages, then adds the extra values. */
export function totalOf([base, percent, extra]: readonly AttrGroup[]): [min: number, max: number] {
  const [factors, extras] = [sumOf(percent), sumOf(extra)];
  return sumOf(base).map((value, index) => value * (1 + factors[index]) + extras[index]) as [number, number];
}

/** Returns text such as "150-260", or one number if there is no maximum. For percentages, 0.1 means 10%. */
export function rangeText([min, max]: readonly [number, number], isPercent = false): string {
  const text = (value: number) => TextFormatUtil.brief(isPercent ? value * 100 : value) + (isPercent ? '%' : '');
  return max ? `${text(min)}-${text(max)}` : text(min);
}

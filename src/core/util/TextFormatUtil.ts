/** Fills placeholders, cuts and pads texts, and writes numbers with compound units or as Chinese numerals. */
import { Lang } from '../text/Lang';
import { chineseNumeral, groupNumeral } from './chineseNumeral';

interface WrappingLabel {
  width: number;
  wordWrap: boolean;
}

export class TextFormatUtil {
  static format(text: string, ...args: unknown[]): string {
    return TextFormatUtil.formats(text, args);
  }

  /** Puts the arguments into "{0}" to "{9}"; a place without an argument stays as it is. */
  static formats(text: string, args: readonly unknown[]): string {
    if (!args.length) return text;
    return text.replace(/\{(\d)\}/g, (place, index) => (Number(index) < args.length ? String(args[index]) : place));
  }

  /** At most that many characters, the rest told by "...". */
  static restrict(text: string, length: number): string {
    const characters = [...text];
    return characters.length <= length ? text : `${characters.slice(0, length).join('')}...`;
  }

  static preFillZero(value: number | string, width = 1): string {
    return String(value).padStart(width, '0');
  }

  static toFixed(value: number, decimals = 0): number {
    return Number(value.toFixed(decimals));
  }

  /** Plain, or as a percentage. */
  static toFixedStr(value: number, plain = true, decimals = 0): string {
    return plain
      ? String(TextFormatUtil.toFixed(value, decimals))
      : `${TextFormatUtil.toFixed(100 * value, decimals)}%`;
  }

  static toRoundStr(value: number, plain = true, decimals = 0): string {
    return plain ? String(Math.round(value)) : TextFormatUtil.toFixedStr(value, false, decimals);
  }

  /** A fraction meant as a percentage keeps two more decimals. */
  static toFixedNum(value: number, plain = true, decimals = 0): number {
    return TextFormatUtil.toFixed(value, plain ? decimals : decimals + 2);
  }

  /** 25,000,000 gives "2.5千万". */
  static brief(value: number, decimals = 2): string {
    const { NumCNUnit: small, NumCNBigUnit: big } = Lang;
    const units: [number, string][] = [
      [1e12, big[3]],
      [1e10, small[2] + big[2]],
      [1e8, big[2]],
      [1e7, small[3] + big[1]],
      [1e4, big[1]],
    ];
    const [size, unit] = units.find(([from]) => value >= from) ?? [1, ''];
    return TextFormatUtil.toFixed(value / size, decimals) + unit;
  }

  /** From 0 to 99, as spoken: 15 gives "十五". */
  static toSmallCnNum(value: number): string | undefined {
    if (!(value >= 0 && value <= 99)) return undefined;
    const { NumCN: digits, NumCNUnit: units } = Lang;
    if (value < 10) return digits[value];
    const tens = Math.floor(value / 10);
    return (tens > 1 ? digits[tens] : '') + units[1] + (value % 10 ? digits[value % 10] : '');
  }

  /** One group of up to four digits. */
  static toCNUnit(value: number): string {
    return groupNumeral(value, numerals());
  }

  static toCnNum(value: number): string {
    return TextFormatUtil.toSmallCnNum(value) ?? chineseNumeral(value, numerals());
  }

  /** Turns word wrap on, at a width where one is given. */
  static adaptLabel(label: WrappingLabel, width?: number) {
    if (width) label.width = width;
    label.wordWrap = true;
  }
}

function numerals() {
  return { digits: Lang.NumCN, units: Lang.NumCNUnit, groups: Lang.NumCNBigUnit };
}

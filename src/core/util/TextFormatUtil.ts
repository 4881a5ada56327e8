/** Helpers that fill placeholders, shorten texts, and format numbers, for example as Chinese numerals. */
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

  /** Replaces "{0}" to "{9}" with the arguments. Placeholders without an argument stay in the text. */
  static formats(text: string, args: readonly unknown[]): string {
    if (!args.length) return text;
    return text.replace(/\{(\d)\}/g, (place, index) => (Number(index) < args.length ? String(args[index]) : place));
  }

  /** Cuts a text to at most `length` characters, and adds "..." if something was cut off. */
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

  /** Formats a number, or formats a fraction as a percentage if `plain` is false. */
  static toFixedStr(value: number, plain = true, decimals = 0): string {
    return plain
      ? String(TextFormatUtil.toFixed(value, decimals))
      : `${TextFormatUtil.toFixed(100 * value, decimals)}%`;
  }

  static toRoundStr(value: number, plain = true, decimals = 0): string {
    return plain ? String(Math.round(value)) : TextFormatUtil.toFixedStr(value, false, decimals);
  }

  /**
   * Rounds a number. If `plain` is false, the number is a fraction that will be shown as a percentage, so two more
   * decimals are kept.
   */
  static toFixedNum(value: number, plain = true, decimals = 0): number {
    return TextFormatUtil.toFixed(value, plain ? decimals : decimals + 2);
  }

  /** Shortens a number with Chinese units: 25,000,000 gives "2.5千万". */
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

  /** Writes a number from 0 to 99 in Chinese: 15 gives "十五". Returns undefined for other numbers. */
  static toSmallCnNum(value: number): string | undefined {
    if (!(value >= 0 && value <= 99)) return undefined;
    const { NumCN: digits, NumCNUnit: units } = Lang;
    if (value < 10) return digits[value];
    const tens = Math.floor(value / 10);
    return (tens > 1 ? digits[tens] : '') + units[1] + (value % 10 ? digits[value % 10] : '');
  }

  /** Writes a number of up to four digits in Chinese. */
  static toCNUnit(value: number): string {
    return groupNumeral(value, numerals());
  }

  static toCnNum(value: number): string {
    return TextFormatUtil.toSmallCnNum(value) ?? chineseNumeral(value, numerals());
  }

  /** Turns on word wrap, and sets the width if there is one. */
  static adaptLabel(label: WrappingLabel, width?: number) {
    if (width) label.width = width;
    label.wordWrap = true;
  }
}

function numerals() {
  return { digits: Lang.NumCN, units: Lang.NumCNUnit, groups: Lang.NumCNBigUnit };
}

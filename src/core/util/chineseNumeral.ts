/** Writes numbers in Chinese, such as "一万零五" for 10005. Chinese numerals have groups of four digits. */

export interface NumeralTexts {
  digits: readonly string[];
  /** Units within a group of four digits: none, ten, hundred and thousand. */
  units: readonly string[];
  /** Units after each group of four digits: none, ten thousand, hundred million and so on. */
  groups: readonly string[];
}

/**
 * Writes a number of up to four digits in Chinese. Leaves out zeros at the end, and writes several zeros in a row as
 * one.
 */
export function groupNumeral(group: number, { digits, units }: NumeralTexts): string {
  let text = '';
  let silent = true;
  for (let rest = group, position = 0; rest > 0; rest = Math.floor(rest / 10), position++) {
    const digit = rest % 10;
    if (digit) text = digits[digit] + units[position] + text;
    else if (!silent) text = digits[0] + text;
    silent = digit === 0;
  }
  return text;
}

/** Writes a number of any length in Chinese. Returns an empty text for 0. */
export function chineseNumeral(value: number, texts: NumeralTexts): string {
  let text = '';
  let below = 0;
  for (let rest = value, index = 0; rest > 0; rest = Math.floor(rest / 1e4), index++) {
    const group = rest % 1e4;
    if (below > 0 && below < 1000) text = texts.digits[0] + text;
    if (group) text = groupNumeral(group, texts) + texts.groups[index] + text;
    below = group;
  }
  return text;
}

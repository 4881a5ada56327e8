/** Builds Chinese numerals in groups of four digits. */
export interface NumeralTexts {
  digits: readonly string[];
  /** Units within a group: none, ten, hundred, thousand. */
  units: readonly string[];
  /** Units of the groups, from none upwards. */
  groups: readonly string[];
}

/** One group of up to four digits; zeros at its end are silent, others are said once in a row. */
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

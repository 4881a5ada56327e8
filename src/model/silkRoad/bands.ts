/** Reads lists of numbers ("1#2#3") and ranges ("4_10") in the data tables of the silk road, where players trade. */

/** Returns the numbers in a list such as "1#2#3". */
export const numbersIn = (text: string, separator = '#') => text.split(separator).filter(Boolean).map(Number);

/** Returns true if a number is in a range such as "4_10". The first and the last number belong to the range. */
export function isWithin(band: string, value: number) {
  const [first, last] = numbersIn(band, '_');
  return first <= value && value <= last;
}

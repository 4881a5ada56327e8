/** Numbers as the silk road's tables write them. */

/** What a list such as "1#2#3" names. */
export const numbersIn = (text: string, separator = '#') => text.split(separator).filter(Boolean).map(Number);

/** Whether a band such as "4_10" holds a number, both ends included. */
export function isWithin(band: string, value: number) {
  const [first, last] = numbersIn(band, '_');
  return first <= value && value <= last;
}

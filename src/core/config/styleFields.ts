/**
 * Twelve fields for clothing styles, such as `styleValue1` to `styleValue12`. Each field is empty, or contains the id
 * of a style and the value of this style, such as "3_120".
 */
export type ByStyle<Name extends string> = Record<`${Name}${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12}`, string>;

/**
 * Returns the value of a clothing style in a data row, or undefined if the row doesn't contain the style. If several
 * fields contain the style, the last field counts.
 */
export function valueIn<Name extends string>(row: ByStyle<Name>, field: Name, styleId: number): number | undefined {
  for (let n = 12; n > 0; n--) {
    const text = (row as Record<string, string>)[field + n];
    if (text && Number.parseInt(text, 10) === styleId) return secondOf(text);
  }
  return undefined;
}

/** Returns the second number of a text such as "3_120". */
export const secondOf = (text: string) => Number(text.slice(text.indexOf('_') + 1));

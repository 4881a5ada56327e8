/** Rows have twelve fields for the styles: each holds a style and its value joined by "_", or nothing. */
export type ByStyle<Name extends string> = Record<`${Name}${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12}`, string>;

/** The value that a row's twelve fields hold for a style, in whichever of them; the last one counts. */
export function valueIn<Name extends string>(row: ByStyle<Name>, field: Name, styleId: number): number | undefined {
  for (let n = 12; n > 0; n--) {
    const text = (row as Record<string, string>)[field + n];
    if (text && Number.parseInt(text, 10) === styleId) return secondOf(text);
  }
  return undefined;
}

/** The number after the "_". */
export const secondOf = (text: string) => Number(text.slice(text.indexOf('_') + 1));

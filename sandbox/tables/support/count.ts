/** So many rows, each made from its number, from 0. */
export const count = <T>(length: number, make: (index: number) => T) =>
  Array.from({ length }, (_, index) => make(index));

/** Returns an array of the given length. `make` makes each element from its index. */
export const count = <T>(length: number, make: (index: number) => T) =>
  Array.from({ length }, (_, index) => make(index));

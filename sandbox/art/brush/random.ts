/** Random number generator with a name as its seed, so that a picture looks the same each time it is drawn. */
export interface Chance {
  /** Returns a random number from 0 to 1, but never 1 itself. */
  (): number;
  between(from: number, to: number): number;
  /** Returns a random whole number from 0 to `count` - 1. */
  below(count: number): number;
  pick<T>(from: readonly T[]): T;
}

export function hashOf(text: string): number {
  let hash = 0x811c9dc5;
  for (let index = 0; index < text.length; index++) hash = Math.imul(hash ^ text.charCodeAt(index), 0x01000193);
  // Mixes the bits once more. Otherwise names that differ only in the last letter would get similar numbers.
  hash = Math.imul(hash ^ (hash >>> 15), 0x85ebca6b);
  return (hash ^ (hash >>> 13)) >>> 0;
}

export function chanceOf(name: string): Chance {
  let state = hashOf(name);
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return Object.assign(next, {
    between: (from: number, to: number) => from + next() * (to - from),
    below: (count: number) => Math.floor(next() * count),
    pick: <T>(from: readonly T[]) => from[Math.floor(next() * from.length)],
  });
}
